/*
 * Checks that saves and times don't depend on the current culture. The test writes a table and a
 * record under the culture it finds, switches to one with other separators and signs, writes both
 * again and reads them back. Dispose restores the culture for whatever runs next on the thread.
 */
using System.Globalization;

namespace Velvet.Tests.Foundation;

/// <summary>A save has to read back after the player's system has learnt another language.</summary>
public sealed class CultureTests : IDisposable
{
    private static readonly CultureInfo Foreign = new("")
    {
        NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = ".", NegativeSign = "~" },
        DateTimeFormat = { ShortDatePattern = "dd.MM.yyyy", DateSeparator = ".", TimeSeparator = "-" },
    };

    private readonly CultureInfo before = CultureInfo.CurrentCulture;

    public void Dispose() => CultureInfo.CurrentCulture = before;

    [Fact]
    public void ASaveIsWrittenAndReadTheSameUnderEveryCulture()
    {
        // Written before the switch, these two texts are the reference for the second writing.
        var (table, record) = (Table(), PlainJson.Write(new Save()));
        CultureInfo.CurrentCulture = Foreign;
        Assert.Equal((table, record), (Table(), PlainJson.Write(new Save())));

        var read = JxJSON.Deserialize(table)!;
        // The reads cross kinds on purpose: a float is read as text and a text as a float.
        Assert.Equal((-1234.5, -12, "-0.25", 1.5f), (read.GetDouble("rate"), read.GetInt("coins"), read.GetString("part"), read.GetFloat("text")));
        Assert.Equal(-1234.5f, PlainJson.Read<Save>(record)!.rate);
        // The month comes first, so this is the first of February.
        Assert.Equal(new DateTime(2026, 2, 1, 10, 30, 0), TimeUtil.Get("02/01/2026 10:30:00"));
    }

    private static string Table()
    {
        var table = JxJSONObject.CreateDict();
        table.Add("rate", -1234.5);
        table.Add("coins", -12);
        table.Add("part", -0.25f);
        table.Add("text", "1.5");
        return JxJSON.Serialize(table);
    }

    private sealed class Save
    {
        public float rate = -1234.5f;
        public long coins = -12;
    }
}
