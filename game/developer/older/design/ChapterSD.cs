namespace Velvet.Developer;

/// <summary>What a <see cref="Chapter"/> remembers.</summary>
public sealed class ChapterSD;
