/*
 * Builds a camera and a crowd of sprites spread at random over a view of 10.8 by 19.2 units. Each
 * sprite carries a component that moves it in every frame and reverses its speed at the edges, so
 * positions keep changing for as long as the scene runs.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Bench;

/// <summary>A crowd of moving, tinted sprites, each at a depth of its own.</summary>
internal static class CrowdScene
{
    public const string Name = "crowd";
    public const int Count = 5000;
    private const float Height = 19.2f;
    private const float Width = 10.8f;

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Violet });
        for (var i = 0; i < Count; i++)
        {
            var item = new SceneObject("Piece")
            {
                new SpriteRenderer { Sprite = MissingMark.Sprite, Color = new(RandomSource.Range(0.6f, 1), RandomSource.Range(0.6f, 1), 1) },
                new Drifter { Speed = new(RandomSource.Range(-3f, 3), RandomSource.Range(-3f, 3)) },
            };
            item.Transform.Position = new(RandomSource.Range(-Width / 2, Width / 2), RandomSource.Range(-Height / 2, Height / 2), RandomSource.Value());
        }
    }

    /// <summary>Moves evenly and turns back at the edges of the view.</summary>
    private sealed class Drifter : Component
    {
        public Vector2 Speed { get; set; }

        protected override void OnFrame()
        {
            var at = Transform.LocalPosition;
            // The sign of the speed is tested too: at 5.45, past the edge of 5.4, a speed of 2
            // becomes -2, and stays so if the next frame still finds the sprite outside. Without
            // that test it would flip in every frame and stick there.
            if (at.X < -Width / 2 && Speed.X < 0 || at.X > Width / 2 && Speed.X > 0) Speed = Speed.WithX(-Speed.X);
            if (at.Y < -Height / 2 && Speed.Y < 0 || at.Y > Height / 2 && Speed.Y > 0) Speed = Speed.WithY(-Speed.Y);
            Transform.LocalPosition = at + Speed * Clock.Delta;
        }
    }
}
