using System.Text;

namespace Velvet.Tools.Sounds;

/// <summary>Writes parts as a standard MIDI file of one track, in ticks of half a millisecond.</summary>
internal static class MidiFile
{
    private const int TicksPerSecond = 2000;
    private const int DrumChannel = 9;

    /// <summary>The bytes of the file; it lasts <paramref name="length"/> seconds, so that the last notes can ring out.</summary>
    public static byte[] Write(IReadOnlyList<Part> parts, double length)
    {
        var events = new List<(int Tick, byte[] Bytes)>();
        for (var i = 0; i < parts.Count; i++)
        {
            // Drums come from their bank on any channel; the channel set aside for them takes no other kit.
            var channel = i < DrumChannel ? i : i + 1;
            events.AddRange(Setup(parts[i], channel));
            foreach (var note in parts[i].Notes)
            {
                events.Add((Tick(note.Start), [(byte)(0x90 | channel), (byte)note.Key, (byte)Math.Clamp(note.Velocity, 1, 127)]));
                events.Add((Tick(End(note, parts[i])), [(byte)(0x80 | channel), (byte)note.Key, 0]));
            }
        }
        return [.. "MThd"u8, .. Big(6), 0, 0, 0, 1, .. Big(TicksPerSecond)[2..], .. Track(events, Tick(length))];
    }

    /// <summary>Letting a key go would also silence its next stroke, if that came before.</summary>
    private static double End(Note note, Part part) =>
        part.Notes.Where(n => n.Key == note.Key && n.Start > note.Start).Select(n => n.Start).Append(note.Start + note.Length).Min();

    private static IEnumerable<(int Tick, byte[] Bytes)> Setup(Part part, int channel)
    {
        // Volume counts by its square.
        (int Control, double Value)[] controls =
        [
            (0, part.Instrument.Bank / 128), (32, part.Instrument.Bank % 128),
            (7, 127 * Math.Sqrt(part.Volume * part.Instrument.Balance)), (10, 64 + 63 * part.Side), (91, 127 * part.Room),
        ];
        foreach (var (control, value) in controls) yield return (0, [(byte)(0xB0 | channel), (byte)control, (byte)Math.Round(value)]);
        yield return (0, [(byte)(0xC0 | channel), (byte)part.Instrument.Program]);
    }

    private static byte[] Track(List<(int Tick, byte[] Bytes)> events, int end)
    {
        // The header counts ticks by the quarter note: at a tempo of one a second they are ours.
        var track = new List<byte> { 0, 0xFF, 0x51, 3, 0x0F, 0x42, 0x40 };
        var now = 0;
        // A key that is struck again is let go first: releases sort before strikes.
        foreach (var (tick, bytes) in events.OrderBy(e => e.Tick).ThenBy(e => (e.Bytes[0] & 0xF0) == 0x90))
        {
            track.AddRange([.. Delta(tick - now), .. bytes]);
            now = tick;
        }
        track.AddRange([.. Delta(Math.Max(0, end - now)), 0xFF, 0x2F, 0]);
        return [.. Encoding.ASCII.GetBytes("MTrk"), .. Big(track.Count), .. track];
    }

    private static int Tick(double seconds) => (int)Math.Round(seconds * TicksPerSecond);

    private static byte[] Big(int value) => [(byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value];

    private static IEnumerable<byte> Delta(int ticks)
    {
        var bytes = new Stack<byte>([(byte)(ticks & 0x7F)]);
        while ((ticks >>= 7) > 0) bytes.Push((byte)(ticks & 0x7F | 0x80));
        return bytes;
    }
}
