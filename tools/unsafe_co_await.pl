# Lists the co_await expressions of the given files that g++ 12 miscompiles, such as co_await Execute(Command{.Value = 5}):
# it ends the members of an aggregate that is built there twice, and so the copies that a lambda captures, and an object that
# is made or awaited on one side of a "? :".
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
        # Two names are safe, and two texts, of which nothing is left here. A call makes an object, and so does a text
        # beside a name.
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
