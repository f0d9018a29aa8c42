namespace Velvet.Extras;

/// <summary>Marks a figure that is exported with its parts. Whoever builds figures looks for it.</summary>
public sealed class CharactorPrefabExport : Component;
