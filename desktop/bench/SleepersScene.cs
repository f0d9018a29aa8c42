using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench;

/// <summary>Hundreds of skeletons that nobody sees: asleep, they cost next to nothing.</summary>
internal static class SleepersScene
{
    public const string Name = "sleepers";
    private const int Count = 500;

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Violet });
        for (var i = 0; i < Count; i++) BreathingJelly.Add(1, new(100 + i % 20, i / 20));
    }
}
