/*
 * Describes what the JSON reader accepts, how it reports errors and where it gives up. With
 * omitError, broken syntax gives null for the value concerned; without it, an exception tells the
 * position. Numbers and escapes that can't be converted throw in both cases. Most results are
 * checked by writing them again with JxJSON.Serialize, so the writer's format matters here too.
 */
namespace Velvet.Tests.Foundation;

public sealed class JsonReaderTests
{
    /// <summary>
    /// Commas may be missing or doubled, comments are skipped, and text after the first value is
    /// ignored. A repeated key keeps its first place but takes the last value. In [1,[2,no],3] the
    /// broken inner list becomes null and ends the outer one, so the 3 is lost, whereas an unclosed
    /// list is null as a whole.
    /// </summary>
    [Theory]
    [InlineData("""{,"a":1,,"b":2,}""", """{"a":1,"b":2}""")]
    [InlineData("[1 2 3]", "[1,2,3]")]
    [InlineData("""{"a":1} and more""", """{"a":1}""")]
    [InlineData("""{"a":1,"b":null,"a":[true,false,{}]}""", """{"a":[true,false,{}],"b":null}""")]
    [InlineData("# head\n{ // first\r\n\"a\": /* 1 */\n 2 # last\n}", """{"a":2}""")]
    [InlineData("""["\u00e9\q\/\\\"\b\f\n\r\t",""]""", """["\u00e9/\\\"\b\f\n\r\t",""]""")]
    [InlineData("[12,-0,1.0,.5,5.,1.5e3,-1.50,123456789012345678]", "[12,0,1,0.5,5,1500,-1.5,123456789012345678]")]
    [InlineData("""{"a":+1,"b":2}""", """{"a":null,"b":2}""")]
    [InlineData("""{"a":[1""", "null")]
    [InlineData("[:]", "null")]
    [InlineData("[1,[2,no],3]", "[1,null]")]
    [InlineData("null", "null")]
    [InlineData("}", "null")]
    [InlineData("   ", "null")]
    [InlineData("", "null")]
    [InlineData("\"open", "\"open\"")]
    public void ReadsWhatTablesHold(string text, string expected) =>
        Assert.Equal(expected, JxJSON.Serialize(JxJSON.Deserialize(text, omitError: true), toUnicodeString: true));

    /// <summary>
    /// The position is line and column, both from 1, and \r\n counts as one line break. In the
    /// third text, column 20 is the 3, found where a colon should follow "third". In an unclosed
    /// list it is one past the last character.
    /// </summary>
    [Theory]
    [InlineData("", "Invalid JSON: json string is null or empty.")]
    [InlineData("{a:1}", "Invalid JSON: (1:3) {a:1}")]
    [InlineData("{\"first\":1,\r\n\"second\":2 \"third\" 3\n}", "Invalid JSON: (2:20) 2 \"third\" 3")]
    [InlineData("[1,2", "Invalid JSON: (1:5) [1,2")]
    public void SaysWhereSyntaxBreaks(string text, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => JxJSON.Deserialize(text)).Message);

    /// <summary>
    /// An exponent after a plain integer is refused here, although 1.5e3 is read and 1E+15, which
    /// the writer produces, must be read back.
    /// </summary>
    [Theory]
    [InlineData("1e5")]
    [InlineData("1E5")]
    [InlineData("12E+15")]
    [InlineData("1#")]
    [InlineData("-")]
    [InlineData("1.2.3")]
    [InlineData("0x10")]
    [InlineData("\"\\u00g0\"")]
    [InlineData("\"\\u00\"")]
    public void BrokenNumbersFailEvenWhenErrorsAreOmitted(string text) =>
        Assert.Throws<FormatException>(() => JxJSON.Deserialize(text, omitError: true));

    /// <summary>
    /// The first number is long.MaxValue + 1: whole numbers are read as long and don't turn into a
    /// double.
    /// </summary>
    [Theory]
    [InlineData("9223372036854775808")]
    [InlineData("1.5e999")]
    public void NumbersOutOfRangeOverflow(string text) =>
        Assert.Throws<OverflowException>(() => JxJSON.Deserialize(text, omitError: true));

    [Theory]
    [InlineData(1e15)]
    [InlineData(-1e300)]
    [InlineData(1.5e15)]
    [InlineData(0.00001)]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    [InlineData(double.NegativeInfinity)]
    [InlineData(double.MaxValue)]
    [InlineData(double.MinValue)]
    public void ReadsEveryNumberThatTheWriterWrites(double number)
    {
        var table = JxJSONObject.CreateDict();
        table.Add("n", number);
        // Clone goes through text, so this one call both writes and reads the number.
        Assert.Equal(number, table.Clone()!.GetDouble("n"));
    }

    [Fact]
    public void NestingEndsAtItsLimit()
    {
        // The limit is 512 levels; the bracket at column 513 is the first one too many.
        Assert.Equal(1, JxJSON.Deserialize(Nested(512))!.count);
        Assert.StartsWith("Invalid JSON: (1:513)", Assert.ThrowsAny<Exception>(() => JxJSON.Deserialize(Nested(513))).Message);

        // There is nothing to assert: recursion this deep would overflow the stack and end the
        // whole test process, so returning is the proof.
        JxJSON.Deserialize(Nested(1_000_000), omitError: true);
        JxJSON.Deserialize(string.Concat(Enumerable.Repeat("{\"a\":", 1_000_000)), omitError: true);

        // A list that contains itself would be written forever without a limit in the writer too.
        var loop = JxJSONObject.CreateList();
        loop.Add(loop);
        Assert.StartsWith("Invalid JSON: ", Assert.ThrowsAny<Exception>(loop.ToString).Message);
    }

    [Fact]
    public void NoTextBreaksTheReader()
    {
        string[] parts = ["{", "}", "[", "]", ",", ":", "\"", "\\", "\\u", "a", "true", "null", "NaN", "1", "-", ".5", "E+15", "#", "/", "\r", "\n", " ", "\"k\":"];
        // The fixed seed makes a failing text come up again in the next run.
        var random = new Random(1);
        for (var i = 0; i < 50_000; i++)
        {
            var text = string.Concat(Enumerable.Range(0, random.Next(12)).Select(_ => parts[random.Next(parts.Length)]));
            foreach (var omitError in new[] { true, false })
            {
                var error = Record.Exception(() => JxJSON.Deserialize(text, omitError));
                // Syntax errors have to be one of these two types as well; an index or null error
                // from inside the reader fails the test.
                Assert.True(error is null or FormatException or OverflowException, $"{text}: {error}");
            }
        }
    }

    private static string Nested(int depth) => new string('[', depth) + "1" + new string(']', depth);
}
