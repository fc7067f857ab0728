// bare_window WIDTH HEIGHT: shows the shortest possible start, a window like the game's with one triangle in it.
#include <GLES3/gl3.h>
#include <SDL.h>

#include <cstdio>
#include <cstdlib>
#include <ctime>

int main(int argc, char** argv) {
    if (argc != 3) return 2;
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");
    SDL_Init(SDL_INIT_VIDEO);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    SDL_Window* window = SDL_CreateWindow("Bare", 0, 0, std::atoi(argv[1]), std::atoi(argv[2]), SDL_WINDOW_OPENGL);
    if (!window || !SDL_GL_CreateContext(window)) return std::fprintf(stderr, "No window: %s\n", SDL_GetError()), 1;

    const GLuint program = glCreateProgram();
    auto attach = [program](GLenum kind, const char* source) {
        const GLuint shader = glCreateShader(kind);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        glAttachShader(program, shader);
    };
    attach(GL_VERTEX_SHADER,
           "#version 300 es\nvoid main() { gl_Position = vec4(gl_VertexID & 1, gl_VertexID / 2, 0, 1); }");
    attach(GL_FRAGMENT_SHADER, "#version 300 es\nout lowp vec4 result; void main() { result = vec4(1); }");
    glLinkProgram(program);
    glUseProgram(program);
    glClear(GL_COLOR_BUFFER_BIT);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    if (glGetError() != GL_NO_ERROR) return std::fprintf(stderr, "The triangle can't be drawn\n"), 1;
    SDL_GL_SwapWindow(window);
    std::printf("shown %ld\n", static_cast<long>(std::clock() * 1000 / CLOCKS_PER_SEC));
    std::fflush(stdout);
    SDL_Quit();
}
