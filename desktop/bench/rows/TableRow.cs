/*
 * Times the game's JSON code against System.Text.Json on the same generated text, each parsing it
 * and writing it back. Both run in every round, and the medians of the kept rounds are compared,
 * so the limit is a ratio and depends less on the speed of the machine.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>The game's JSON beside the class library's document reader: both read a large table and write it again.</summary>
internal sealed class TableRow : IBenchRow
{
    private const int Rounds = 21;
    private const int TableLength = 5_000_000;
    private const double Most = 2;

    public string What => "reading and writing a table of 5 MB, milliseconds";
    public string Goal => $"{Most} x System.Text.Json";

    public Figure Measure()
    {
        var text = NewTable();
        var (game, library) = (new double[Rounds], new double[Rounds]);
        // They take turns, and the first half only warms up.
        for (var round = -Rounds; round < Rounds; round++)
        {
            var (gameTime, libraryTime) = (Time(UseGame, text), Time(UseLibrary, text));
            // Rounds -21 to -1 are thrown away; 0 to 20 fill the arrays.
            if (round >= 0) (game[round], library[round]) = (gameTime, libraryTime);
        }
        var (own, other) = (Median(game), Median(library));
        return new($"{own:0.0}, the library {other:0.0}: {own / other:0.00} x", own <= other * Most);
    }

    private static string UseGame(string text) => JxJSON.Serialize(JxJSON.Deserialize(text), toUnicodeString: true);

    private static string UseLibrary(string text)
    {
        using var document = JsonDocument.Parse(text);
        var written = new ArrayBufferWriter<byte>();
        // The writer holds output back until it is flushed, so it has to be disposed before
        // WrittenSpan is read.
        using (var writer = new Utf8JsonWriter(written)) document.WriteTo(writer);
        return Encoding.UTF8.GetString(written.WrittenSpan);
    }

    private static double Time(Func<string, string> use, string text)
    {
        var start = ThreadTime.Now;
        // Compares lengths only, which is cheap but lies inside the timed span for both sides
        // alike. It also makes sure that the result is used.
        if (use(text).Length != text.Length) throw new InvalidOperationException("The table was not written as it was read.");
        return (ThreadTime.Now - start) * 1000;
    }

    private static double Median(double[] times)
    {
        // Sorts the caller's array in place. With 21 times the middle is index 10.
        Array.Sort(times);
        return times[times.Length / 2];
    }

    /// <summary>Levels as they are: some fields, a few weights, a board of mostly small numbers.</summary>
    private static string NewTable()
    {
        // The fixed seed gives the same table in each run.
        var random = new Random(1);
        // One object serves for all levels: it is appended as text before the next pass sets its
        // fields again.
        var level = JxJSONObject.CreateDict();
        var table = new StringBuilder("[", TableLength + 1000);
        // The length is checked before a level is added, so the table ends slightly above
        // 5,000,000 characters.
        for (var id = 1; table.Length < TableLength; id++)
        {
            var (weights, cells) = (JxJSONObject.CreateList(), JxJSONObject.CreateList());
            for (var i = 0; i < 6; i++) weights.Add(random.Next(1, 1000) / 1000.0);
            for (var i = 0; i < 81; i++) cells.Add(random.Next(3) == 0 ? random.Next(10_000, 90_000) : 0);
            level.Set("id", id);
            level.Set("name", $"level_{id}");
            level.Set("hint", "Match the jellies beside the locked cells first");
            level.Set("moves", random.Next(10, 40));
            level.Set("isHard", random.Next(2) == 0);
            level.Set("weights", weights);
            level.Set("cells", cells);
            if (id > 1) table.Append(',');
            table.Append(level);
        }
        return table.Append(']').ToString();
    }
}
