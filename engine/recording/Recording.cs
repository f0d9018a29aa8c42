using System.Globalization;
using System.IO;

namespace VelvetEngine;

/// <summary>
/// What pointer and keys do, as a text, one act a line: before which step it happens, what is done, and where.
/// <code>
/// 60 click Shop/Buy              the middle of the first "Buy" below a "Shop" that can be touched
/// 70 hold Board/Berry            the same for a second
/// 90 until Popup visible         or "gone"; time stands still meanwhile
/// 95 until Popup/Price says 250
/// 97 until Popup visible trying click Buy, click Next     again and again the first of these that can be done
/// 100 drag Board/Berry to Board/Pear
/// 130 drag Ranks by 0 400
/// 160 down 200 400               pixels from the lower left; a second finger has its number behind them
/// 166 up 200 400
/// 170 press Escape               a key
/// 180 key Escape                 held until "keyup Escape"
/// 190 text Mila
/// 200 close                      the window
/// </code>
/// What is named is waited for until it can be touched, and "press" waits until a key would be heard; pixels and "key" are as hasty as the hand that made them.
/// What stands behind '#' is a remark.
/// </summary>
public sealed class Recording
{
    private Recording(IReadOnlyList<RecordedLine> lines) => Lines = lines;

    /// <summary>Games can name drags that depend on what is on the screen: by their verb, with the rest of the line.</summary>
    public static Dictionary<string, Func<string, FoundMove>> Moves { get; } = [];

    internal IReadOnlyList<RecordedLine> Lines { get; }

    /// <summary>Reads a text; fails with the line that cannot be understood.</summary>
    public static Recording Read(string text)
    {
        var lines = new List<RecordedLine>();
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                lines.Add(new(
                    long.Parse(words[0], CultureInfo.InvariantCulture),
                    string.Join(' ', words),
                    RecordedAct.Read(words[1], string.Join(' ', words[2..]))));
            }
            catch (Exception error) when (error is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
            {
                throw new InvalidDataException($"Line {index + 1} of the recording cannot be read: \"{line.Trim()}\"", error);
            }
        }
        return new([.. lines.OrderBy(static line => line.Step)]);
    }

    /// <summary>One event as a line.</summary>
    public static string Write(long step, in InputEvent happened)
    {
        var what = happened.Kind switch
        {
            InputKind.Key or InputKind.KeyUp => happened.Key.ToString(),
            InputKind.Text => Uri.EscapeDataString(happened.Text),
            _ => string.Create(CultureInfo.InvariantCulture, $"{happened.Position.X} {happened.Position.Y}"),
        };
        var finger = happened.Finger == 0 ? "" : $" {happened.Finger}";
        return $"{step} {happened.Kind.ToString().ToLowerInvariant()} {what}{finger}";
    }
}

/// <summary>An act with the step before which it happens and the words that ask for it.</summary>
internal sealed record RecordedLine(long Step, string Text, RecordedAct Act);
