# Lists the co_await expressions of the given files that g++ 12 miscompiles, such as co_await Execute(Command{.Value = 5}):
# it destroys some objects twice: the members of an aggregate that is built there, the copies that a lambda captures, and an
# object that is made or awaited on one side of a "? :".
use strict;
use warnings;

my $found = 0;
local $/;
while (my $code = <>) {
    # Removes texts and comments, but keeps the lines.
    $code =~ s/R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\])'|\/\/[^\n]*/$& =~ tr{\n}{}cdr/gse;
    while ($code =~ /(?<!operator )\bco_await\b(?=((?:[^;(){]++|(\((?:[^()]++|(?2))*\)))*\{?))/g) {
        my ($expression, $line) = ($1, 1 + substr($code, 0, $-[0]) =~ tr/\n//);
        my $copies = grep { !/^\s*(?:this|&\w*)\s*$/ } map { split /,/ } $expression =~ /[(,]\s*\[([^\]]*)\]/g;
        # The body of a lambda isn't an aggregate.
        $expression =~ s/(?:\]|\)|mutable|-> [\w:<>]+)\s*(\{(?:[^{}]++|(?1))*\})//g;
        my @faults;
        push @faults, "braces" if $copies || $expression =~ /[\w>(,]\s*\{(?!\})|Execute\w*\(\s*\w+Command\((?!\))/;
        # A choice between two names or two texts is safe (texts have been removed above). One with a call makes an object,
        # and so does one between a text and a name.
        push @faults, "a choice" if grep { /[({]/ || /^\s*:\s*\S|\S\s*:\s*$/ }
            ($expression =~ s/::/./gr) =~ /\?([^?:]*:[^,)]*)/g;
        print "$ARGV:$line: $_ inside co_await\n" for @faults;
        $found ||= @faults;
    }
    while ($code =~ /\?[^;?{}]*?(?<=[?:])\s*\bco_await\b/g) {
        print "$ARGV:", 1 + substr($code, 0, $+[0]) =~ tr/\n//, ": co_await inside a choice\n";
        $found = 1;
    }
}
exit !!$found;
