namespace Velvet.Developer;

/// <summary>How much a thing of a grade is worth.</summary>
public sealed record Item_info(int type, int grade, int value);
