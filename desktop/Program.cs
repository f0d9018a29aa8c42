using VelvetEngine;

namespace Velvet.Desktop;

internal static class Program
{
    private static int Main()
    {
        World.Begin();
        new SceneObject("Camera") { new Camera { Background = Color.Hex("F6E3D4") } }.Transform.Position = new(0, 0, -50);
        new SceneObject("Piece") { new SpriteRenderer { Sprite = MissingMark.Sprite } };
        using var window = new Window(new("Velvet Parade"));
        window.Run();
        return 0;
    }
}
