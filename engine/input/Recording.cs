using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;

namespace VelvetEngine;

/// <summary>
/// Pointer and keys as a text, one event a line: before which step it happens, its kind, and what belongs to it.
/// Places are pixels of the virtual screen from the lower left; a second finger has its number behind them.
/// <code>
/// 60 click 540 960
/// 90 down 200 400
/// 96 move 260 400
/// 99 up 260 400
/// 120 key Escape
/// </code>
/// A click is a press of a few steps. What stands behind '#' is a remark.
/// </summary>
public static class Recording
{
    /// <summary>How long a "click" holds the button, in steps.</summary>
    private const int ClickLength = 4;

    private const string Click = "click";

    /// <summary>The events of a text in order, each with the step before which it happens.</summary>
    public static IReadOnlyList<(long Step, InputEvent Event)> Read(string text)
    {
        var events = new List<(long Step, InputEvent Event)>();
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var parts = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (parts.Length == 0) continue;
            try
            {
                ReadLine(parts, events);
            }
            catch (Exception error) when (error is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
            {
                throw new InvalidDataException($"Line {index + 1} of the recording cannot be read: \"{line.Trim()}\"", error);
            }
        }
        return [.. events.OrderBy(e => e.Step)];
    }

    /// <summary>One event as a line.</summary>
    public static string Write(long step, in InputEvent happened)
    {
        var what = happened.Kind switch
        {
            InputKind.Key => happened.Key.ToString(),
            InputKind.Text => Uri.EscapeDataString(happened.Text),
            _ => string.Create(CultureInfo.InvariantCulture, $"{happened.Position.X} {happened.Position.Y}"),
        };
        var finger = happened.Finger == 0 ? "" : $" {happened.Finger}";
        return $"{step} {happened.Kind.ToString().ToLowerInvariant()} {what}{finger}";
    }

    private static void ReadLine(string[] parts, List<(long Step, InputEvent Event)> events)
    {
        var step = long.Parse(parts[0], CultureInfo.InvariantCulture);
        if (parts[1] == Click)
        {
            var at = Place(parts);
            events.Add((step, new(InputKind.Move, at)));
            events.Add((step, new(InputKind.Down, at)));
            events.Add((step + ClickLength, new(InputKind.Up, at)));
            return;
        }
        var kind = Enum.Parse<InputKind>(parts[1], ignoreCase: true);
        events.Add((step, kind switch
        {
            InputKind.Key => new(kind, Key: Enum.Parse<Key>(parts[2])),
            InputKind.Text => new(kind, Text: Uri.UnescapeDataString(parts[2])),
            _ => new(kind, Place(parts), parts.Length > 4 ? int.Parse(parts[4], CultureInfo.InvariantCulture) : 0),
        }));
    }

    private static Vector2 Place(string[] parts) =>
        new(float.Parse(parts[2], CultureInfo.InvariantCulture), float.Parse(parts[3], CultureInfo.InvariantCulture));
}
