/*
 * Checks the helpers that turn numbers, times, colours, JSON and enum names into text or back, and
 * the error log. They need no game world. Only the log test touches shared state, as it listens to
 * the static Log.Written.
 */
using tallowkit;
using Velvet.Extras;

namespace Velvet.Tests.Foundation;

public sealed class TextTests
{
    /// <summary>
    /// The limit counts digits, not separators. A number with more digits shows the largest that
    /// fits and a plus, without separators: 12345 with 4 gives 9999+.
    /// </summary>
    [Theory]
    [InlineData(999, 3, "999")]
    [InlineData(1000, 3, "999+")]
    [InlineData(1000, 4, "1,000")]
    [InlineData(12345, 4, "9999+")]
    [InlineData(1234567, 9, "1,234,567")]
    [InlineData(int.MaxValue, 10, "2,147,483,647")]
    [InlineData(-5, 3, "-5")]
    [InlineData(0, 3, "0")]
    public void NumbersKeepToTheirDigits(int number, int limit, string expected) =>
        Assert.Equal(expected, StringUtil.FormatNum(number, limit));

    [Fact]
    public void LabelsReadWell()
    {
        // The dots count towards the length: of 6 characters 3 are left for the text.
        Assert.Equal(
            ("...", "012...", "0123456789"),
            (StringUtil.FormatString("0123456789", 3), StringUtil.FormatString("0123456789", 6), StringUtil.FormatString("0123456789", 10)));
        Assert.Equal(("00:59", "01:00:00", "10:00:00"), (StringUtil.FormatTime(59), StringUtil.FormatTime(3600), StringUtil.FormatTime(36000)));
        // Progress is cut, not rounded, so 99.9% does not look finished.
        Assert.Equal(("99%", "x3", "1,234,567"), (StringUtil.ProgressString(0.999f), StringUtil.FormatXNum(3), ConvertFormat.ConvertNumberToCurrency(1234567)));
        Assert.Equal((-12, 7), (StringUtil.TryParseString(" -12 ", 7), StringUtil.TryParseString("1.5", 7)));
        Assert.Equal(new Color(1, 0, 128 / 255f), ColorUtil.HexToColor(0xFF0080));
    }

    [Fact]
    public void DamagedJsonIsNoValue()
    {
        Assert.Null(StringUtil.DeserializeFromStringToJxJson("{\"a\":1x}"));
        // A number too large for 64 bits spoils the whole text, like a syntax error.
        Assert.Null(StringUtil.DeserializeFromStringToJxJson("{\"a\":99999999999999999999}"));
        Assert.Equal(1, StringUtil.DeserializeFromStringToJxJson("{\"a\":1}")!.GetInt("a"));
    }

    [Fact]
    public void NamesFindTheirValue()
    {
        Assert.Equal(Direction.LeftUp, DataUtil.ParseEnum<Direction>("leftup"));
        // ParseEnum throws for an unknown name, whereas GetEnum gives null.
        Assert.Throws<ArgumentException>(() => DataUtil.ParseEnum<Direction>("north"));
        Assert.Equal(Direction.LeftUp, DataUtil.GetEnum(typeof(Direction), "leftUP", ignoreCase: true));
        Assert.Null(DataUtil.GetEnum(typeof(Direction), "leftUP", ignoreCase: false));

        var names = new Dictionary<Direction, string>(EnumComparer<Direction>.Instance) { [Direction.LeftDown] = "below" };
        // The comparer works on the number of the value, and LeftDown is 7.
        Assert.Equal("below", names[(Direction)7]);
        Assert.Equal(7, EnumComparer<Direction>.Instance.GetHashCode(Direction.LeftDown));
    }

    [Fact]
    public void ErrorsAreLoggedAsTheyAre()
    {
        var lines = new List<string>();
        void Listen(string text, string stack, LogKind kind) => lines.Add($"{kind} {text}");
        Log.Written += Listen;
        try
        {
            // Parts of a colour are multiplied by 255, cut and reduced to their low byte: 0.5
            // gives 7F, -0.1 gives -25 or E7, and 2 gives 510 or FE. The alpha is left out. Braces
            // in a plain message stay as they are.
            JxDebug.LogError(new Color(1, 0.5f, -0.1f, 0), "100% {0} {");
            JxDebug.LogErrorFormat(new Color(2, 0, 0), "{0:X2} {1}", 255, "{0}");
            JxDebug.LogErrorFormat("{0} of {1}", 1.5, null);
            JxDebug.LogError(null);
            // Reading lines[99] would throw, so the test passes only if these calls vanish
            // together with their arguments.
            JxDebug.Log(lines[99]);
            JxDebug.LogWarningFormat("{0}", lines[99]);
        }
        finally
        {
            // The event is static and would keep calling this listener in later tests.
            Log.Written -= Listen;
        }
        Assert.Equal(["Error <color=#FF7FE7>100% {0} {</color>", "Error <color=#FE0000>FF {0}</color>", "Error 1.5 of ", "Error Null"], lines);
    }
}
