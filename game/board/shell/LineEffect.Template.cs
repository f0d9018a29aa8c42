using System.Runtime.CompilerServices;
using VelvetEngine;

namespace Velvet.BoardCore;

internal static class LineEffectTemplate
{
    public const string Path = "Board/Effects/Line";

    [ModuleInitializer]
    internal static void Register() => Templates.Register(Path, static () =>
    {
        var beam = new SpriteRenderer { Sprite = Resources.Picture("effects/streak") };
        return new("Line") { new LineEffect { Beam = beam }, new SceneObject("Beam") { beam } };
    });
}
