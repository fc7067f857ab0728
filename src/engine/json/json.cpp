/*
 * Parses, writes and queries JSON values. Read builds a value by pulling from a JsonReader and
 * recursing into lists and objects; Write visits the variant and recurses the same way into a
 * JsonWriter; Parse and ToText wrap them for whole texts. Asking for a wrong kind ends in the
 * DataError of the As template, while Find answers with null.
 */
#include "engine/json/json.h"

#include <charconv>

#include "engine/json/json_reader.h"
#include "engine/json/json_writer.h"

namespace engine {
namespace {

std::string_view KindOf(const Json& json) {
    if (json.IsNull()) return "null";
    if (json.IsBool()) return "a truth value";
    // Must be tested before IsNumber, which is true for integers too.
    if (json.IsInteger()) return "a whole number";
    if (json.IsNumber()) return "a number";
    if (json.IsText()) return "a text";
    return json.IsList() ? "a list" : "an object";
}

Json ReadNumber(JsonReader& reader) {
    std::string_view digits = reader.ReadNumber();
    // A point or an exponent makes a double, so 1.0 and 1e2 don't become integers.
    if (digits.find_first_of(".eE") != std::string_view::npos) {
        double number = 0;
        if (std::from_chars(digits.data(), digits.data() + digits.size(), number).ec != std::errc()) {
            reader.Fail("the number is too great or too small");
        }
        return number;
    }
    int64_t number = 0;
    auto error = std::from_chars(digits.data(), digits.data() + digits.size(), number).ec;
    // The reader has checked the digits, so from_chars can fail only by overflow:
    // 9223372036854775808, one above the greatest int64_t, becomes a BigInteger.
    return error == std::errc() ? Json(number) : Json(*BigInteger::Parse(digits));
}

}  // namespace

Json::Json(BigInteger value) {
    // Each number has only one form, so that equal numbers compare as equal.
    if (auto small = value.ToInt64()) {
        _value = *small;
    } else {
        _value = std::move(value);
    }
}

Json Json::Parse(std::string_view text) {
    JsonReader reader(text);
    Json json = Read(reader);
    reader.ExpectEnd();
    return json;
}

// Takes exactly one value and leaves the reader behind it. The reader's limit on depth also bounds
// this recursion.
Json Json::Read(JsonReader& reader) {
    switch (reader.Next()) {
        case JsonKind::Null: reader.ReadNull(); return {};
        case JsonKind::Bool: return reader.ReadBool();
        case JsonKind::Number: return ReadNumber(reader);
        case JsonKind::Text: return reader.ReadText();
        case JsonKind::List: {
            List list;
            reader.EnterList();
            while (reader.NextElement()) list.push_back(Read(reader));
            return list;
        }
        case JsonKind::Object: break;
    }
    Object object;
    reader.EnterObject();
    for (std::string_view name; reader.NextMember(name);) {
        // The name must be used before Read runs, since it may lie in the reader's buffer, which
        // the next escaped text overwrites. In a single assignment the right side would be
        // evaluated first. A repeated name replaces the earlier value.
        Json& member = object[name];
        member = Read(reader);
    }
    return object;
}

std::string Json::ToText() const {
    JsonWriter writer;
    Write(writer);
    return writer.Take();
}

void Json::Write(JsonWriter& writer) const {
    struct Visitor {
        JsonWriter& Writer;
        void operator()(std::monostate) { Writer.Null(); }
        void operator()(bool value) { Writer.Bool(value); }
        void operator()(int64_t value) { Writer.Integer(value); }
        void operator()(double value) { Writer.Double(value); }
        // Through Plain and not Text, since this is a number.
        void operator()(const BigInteger& value) { Writer.Plain(value.ToText()); }
        void operator()(const std::string& value) { Writer.Text(value); }
        void operator()(const List& list) {
            Writer.BeginList();
            for (const Json& element : list) element.Write(Writer);
            Writer.EndList();
        }
        void operator()(const Object& object) {
            Writer.BeginObject();
            for (const auto& [name, member] : object) {
                Writer.Name(name);
                member.Write(Writer);
            }
            Writer.EndObject();
        }
    };
    std::visit(Visitor{writer}, _value);
}

template <class T>
const T& Json::As(std::string_view kind) const {
    if (const T* value = std::get_if<T>(&_value)) return *value;
    // The place is empty, as a value doesn't know where it lies.
    throw DataError("", "expected " + std::string(kind) + ", found " + std::string(KindOf(*this)));
}

bool Json::AsBool() const { return As<bool>("a truth value"); }
// Throws for a BigInteger, although IsInteger is true for it.
int64_t Json::AsInteger() const { return As<int64_t>("a whole number of 64 bits"); }
double Json::AsDouble() const {
    // Beyond 2^53 this may round: 9007199254740993 gives 9007199254740992.
    if (Is<int64_t>()) return static_cast<double>(AsInteger());
    return Is<BigInteger>() ? std::get<BigInteger>(_value).ToDouble() : As<double>("a number");
}
const std::string& Json::AsText() const { return As<std::string>("a text"); }
const Json::List& Json::AsList() const { return As<List>("a list"); }
Json::List& Json::AsList() { return const_cast<List&>(std::as_const(*this).AsList()); }
const Json::Object& Json::AsObject() const { return As<Object>("an object"); }
Json::Object& Json::AsObject() { return const_cast<Object&>(std::as_const(*this).AsObject()); }

const Json* Json::Find(std::string_view member) const {
    const Object* object = std::get_if<Object>(&_value);
    return object ? object->Find(member) : nullptr;
}
Json* Json::Find(std::string_view member) { return const_cast<Json*>(std::as_const(*this).Find(member)); }

const Json& Json::At(std::string_view member) const {
    if (const Json* found = AsObject().Find(member)) return *found;
    throw DataError(std::string(member), "the object has no such member");
}
Json& Json::At(std::string_view member) { return const_cast<Json&>(std::as_const(*this).At(member)); }

Json& Json::operator[](std::string_view member) {
    // Only null turns into an object; a list or a text throws in AsObject. So json["A"]["B"] = 1
    // builds both levels from a null.
    if (IsNull()) _value = Object();
    return AsObject()[member];
}

}  // namespace engine
