namespace Velvet.GridCore;

/// <summary>The shape of a music note.</summary>
public enum MusicNoteType
{
    None,
    SixteenthNote,
    EighthNote,
    GClef,
}
