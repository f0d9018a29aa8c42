namespace Velvet.Extras;

/// <summary>Marks a part that was cut out of a figure. Whoever builds figures looks for it.</summary>
public sealed class CharactorSlice : Component;
