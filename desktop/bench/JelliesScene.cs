using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench;

/// <summary>A full board of jellies that breathe: no memory after the first steps, and few drawing calls.</summary>
internal static class JelliesScene
{
    public const string Name = "jellies";

    /// <summary>The same board; it prints how many drawing calls a picture of it takes, then ends the program.</summary>
    public const string CountName = "jellies-calls";
    private const int Side = 9;

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Violet });
        for (var i = 0; i < Side * Side; i++) BreathingJelly.Add(i * 5 % BreathingJelly.Colours + 1, new(i % Side - Side / 2, i / Side - Side / 2));
    }

    public static void BuildAndCount()
    {
        Build();
        _ = new SceneObject("Counter") { new CallCounter() };
    }

    private sealed class CallCounter : Component
    {
        protected override void OnFrame()
        {
            if (Window.DrawingCalls == 0) return;
            Console.WriteLine(Window.DrawingCalls);
            World.RequestQuit();
        }
    }
}
