using System.Collections;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench;

/// <summary>A scene at rest: every object has a picture, a tween and a routine, all of them waiting.</summary>
internal static class RestingScene
{
    public const string Name = "resting";

    /// <summary>Steps after which nothing changes any more.</summary>
    public const int Settling = 1000;

    private const int Count = 500;
    private const float AnHour = 3600;

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Violet });
        for (var i = 0; i < Count; i++)
        {
            var item = new SceneObject("Piece") { new SpriteRenderer { Sprite = MissingMark.Sprite }, new Sleeper() };
            item.Transform.Position = new(i % 10 - 4.5f, i / 10 % 18 - 8.5f);
            Tween.Move(item.Transform, Vector3.Zero, 1).Delay(AnHour);
        }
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
