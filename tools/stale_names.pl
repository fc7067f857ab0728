# Lists links and names in backticks in the documentation that no longer exist: files, folders, classes, members, ids.
use strict;
use warnings;
use File::Find;

my (%paths, %words, @documents);
find({no_chdir => 1, wanted => sub {
    my $path = $File::Find::name =~ s/^\.\///r;
    return $File::Find::prune = 1 if $path =~ /^(?:build|saves|\.git|\.cache)$/;
    push @documents, $path if $path =~ /\.md$/;
    # A file may be given relative to any folder above it, pictures and templates also without their extension.
    for (my $end = $path; $end =~ s/^[^\/]*\///; ) { $paths{$end} = $paths{$end =~ s/\.\w+$//r} = 1 }
    $paths{$path} = 1;
    return unless -f && /\.(?:cpp|h|xml|json|scenario|txt)$/;
    open my $file, '<', $path or die "$path: $!\n";
    local $/;
    $words{$_} = 1 for <$file> =~ /\w+/g;
}}, '.');


my $found = 0;
for my $document (sort @documents) {
    open my $file, '<', $document or die "$document: $!\n";
    my $text = do { local $/; <$file> } =~ s/^```.*?^```//gmsr;
    my @stale = grep { !-e ($document =~ s/[^\/]*$//r) . $_ } $text =~ /\]\(([^)#:]+)\)/g;
    for (map { split } $text =~ /`([^`\n]+)`/g) {
        # Texts, what a build or a scenario makes, what stands for other names: "Shop", build/shots, ID, ItsConfig, snake_case
        next if /^["\/]|^build\/|\.png$|(?:\b|_)[A-Z]{2,}(?:\b|_)|\bIts[A-Z]|(?:C|_c)ase$|[<…]/;
        if (/^[\w.*\/-]+$/ && /\/|\.(?:cpp|h|xml|md|pl)$/) {
            my $path = s/^\.\/|\/$//gr;
            my $pattern = quotemeta($path) =~ s/\\\*/[^\/]*/gr;
            push @stale, $_ unless $paths{$path} || $path =~ /\*/ && grep { /^$pattern$/ } keys %paths;
        } else {
            push @stale, grep { !$words{$_} && !$paths{$_} } /\b(?:[A-Z][a-z]+[A-Z]\w*|[a-z]+_\w*[a-z0-9])\b/g;
        }
    }
    print "$document: there is no $_\n" for @stale;
    $found ||= @stale;
}
exit !!$found;
