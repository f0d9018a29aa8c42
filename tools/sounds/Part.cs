namespace Velvet.Tools.Sounds;

/// <summary>A key struck at a time, both in seconds.</summary>
public readonly record struct Note(double Start, double Length, int Key, int Velocity);

/// <summary>What one instrument plays: its volume and share of the room from 0 to 1, its place from -1 (left) to 1.</summary>
public sealed record Part(Instrument Instrument, IReadOnlyList<Note> Notes, double Volume, double Side = 0, double Room = 0);
