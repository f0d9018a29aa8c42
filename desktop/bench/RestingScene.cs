using System.Collections;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>A scene at rest: every object has a picture, a tween and a routine, all of them waiting.</summary>
internal static class RestingScene
{
    public const string Name = "resting";
    private const int Count = 500;
    private const float AnHour = 3600;

    public static void Build()
    {
        new SceneObject("Camera") { new Camera { Background = Color.Hex("6A4BB0") } }.Transform.Position = new(0, 0, -50);
        for (var i = 0; i < Count; i++)
        {
            var item = new SceneObject("Piece") { new SpriteRenderer { Sprite = MissingMark.Sprite }, new Sleeper() };
            item.Transform.Position = new(i % 10 - 4.5f, i / 10 % 18 - 8.5f);
            Tween.Move(item.Transform, Vector3.Zero, 1).Delay(AnHour);
        }
    }

    /// <summary>Fills a fresh world and lets everything find its rest.</summary>
    public static void Settle()
    {
        World.Begin();
        Build();
        for (var i = 0; i < 1000; i++) World.Step();
    }

    private sealed class Sleeper : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Sleep());

        private static IEnumerator Sleep()
        {
            yield return Wait.Seconds(AnHour);
        }
    }
}
