using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>Hundreds of skeletons that nobody sees: asleep, they cost next to nothing.</summary>
internal static class SleepersScene
{
    public const string Name = "sleepers";
    private const int Count = 500;

    public static void Build()
    {
        new SceneObject("Camera") { new Camera { Background = Color.Hex("6A4BB0") } }.Transform.Position = new(0, 0, -50);
        var jelly = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick");
        for (var i = 0; i < Count; i++) JelliesScene.Add(jelly, "brick1_0", new(100 + i % 20, i / 20));
    }
}
