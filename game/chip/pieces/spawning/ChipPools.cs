namespace Velvet.ChipCore;

/// <summary>The pools of the chip board. Their templates are registered beside the pieces that they belong to.</summary>
public static class ChipPools
{
    public const string Blocks = "Blocks";
    public const string Effects = "GameEffect";
    public const string Playing = "GamePlaying";

    /// <summary>Takes a copy of the template "Chip/POOL/NAME"; none without a name.</summary>
    internal static SceneObject? Take(string pool, string name)
    {
        if (name.Length == 0) return null;
        var home = SpawnPool.Named(pool);
        if (home.Spawn(name) is { } copy) return copy;
        if (Templates.Find($"Chip/{pool}/{name}") is not { } template) return null;
        template.Name = name;
        home.Register(template);
        return home.Spawn(name);
    }
}
