# Lists the co_await expressions of the given files in which an aggregate is built: co_await Execute(Command{.Value = 5}).
# g++ 12 ends the members of such a temporary twice, and so the copies that a lambda captures there.
use strict;
use warnings;

my $found = 0;
local $/;
while (my $code = <>) {
    # Without texts and comments; the lines stay.
    $code =~ s/R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\])'|\/\/[^\n]*/$& =~ tr{\n}{}cdr/gse;
    while ($code =~ /(?<!operator )\bco_await\b(?=((?:[^;(){]++|(\((?:[^()]++|(?2))*\)))*\{?))/g) {
        my ($expression, $line) = ($1, 1 + substr($code, 0, $-[0]) =~ tr/\n//);
        my $copies = grep { !/^\s*(?:this|&\w*)\s*$/ } map { split /,/ } $expression =~ /[(,]\s*\[([^\]]*)\]/g;
        # The body of a lambda is no aggregate.
        $expression =~ s/(?:\]|\)|mutable|-> [\w:<>]+)\s*(\{(?:[^{}]++|(?1))*\})//g;
        next unless $copies || $expression =~ /[\w>(,]\s*\{(?!\})|Execute\w*\(\s*\w+Command\((?!\))/;
        print "$ARGV:$line: braces inside co_await\n";
        $found = 1;
    }
}
exit $found;
