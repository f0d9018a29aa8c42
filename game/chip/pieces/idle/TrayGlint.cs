/*
 * Lets a spark flash over the chips again and again in one endless routine. Each pass waits for a
 * quiet board, then LightChips gives the stars their places and start times, and Shine draws them
 * from these frame by frame until none is left to glow. Both work on the same list, which grows as
 * needed and is kept for later passes.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Now and then a glint runs over the chips, from the upper left to the lower right.</summary>
public sealed class TrayGlint : Component
{
    private const float Pause = 6, Interval = 0.07f, Length = 0.5f;
    private const float Size = 24, Brightness = 0.9f;

    /// <summary>Where chips shine, from their middle.</summary>
    private static readonly Vector3 Place = new(-14, 15, 0);

    private readonly List<(SpriteRenderer Star, float Begin)> stars = [];

    protected override void OnFirstFrame() => StartRoutine(Gleam());

    private IEnumerator Gleam()
    {
        while (true)
        {
            yield return Utils.WaitFor(static () => GameMain.main.isPlaying && GameMain.main.CanIWait() && !GameMain.IsCovered, Pause);
            LightChips();
            for (var time = 0f; Shine(time); time += Clock.Delta) yield return null;
        }
    }

    private void LightChips()
    {
        var used = 0;
        foreach (var cell in BoardManager.main.Cells())
        {
            if (cell.GetBlock() != null || cell.GetChip() is not { chipType: ChipType.SimpleChip } chip || chip == null) continue;
            if (used == stars.Count) stars.Add((NewStar(), 0));
            // The start depends on x minus y, so a whole diagonal flashes at once. With a height
            // of 9, cell (0, 8) begins at 0.07 seconds and cell (8, 0) at 1.19.
            stars[used] = (stars[used].Star, Interval * (cell.x + BoardManager.height - cell.y));
            stars[used++].Star.Transform.Position = chip.Transform.Position + Place;
        }
        // Stars left over from a fuller pass get a start that never comes, or they would flash
        // again at their old places.
        for (var i = used; i < stars.Count; i++) stars[i] = (stars[i].Star, float.PositiveInfinity);
    }

    /// <summary>False when the last one is out, or when somebody moves.</summary>
    private bool Shine(float time)
    {
        var isOn = false;
        foreach (var (star, begin) in stars)
        {
            // Once the board is busy every share is 1, which makes all stars dark and ends the
            // pass in the same call.
            var share = GameMain.main.CanIWait() ? float.Clamp((time - begin) / Length, 0, 1) : 1;
            var light = MathF.Sin(MathF.PI * share);
            star.Color = Color.White.WithA(Brightness * light);
            star.Transform.LocalScale = new(light, light, 1);
            // A star yet to begin has share 0 and keeps the pass going; one with an infinite start
            // must not count, or the pass would never end.
            isOn |= share < 1 && begin < float.PositiveInfinity;
        }
        return isOn;
    }

    private SpriteRenderer NewStar()
    {
        var star = new SpriteRenderer
        {
            Sprite = Resources.Picture("effects/spark"),
            Height = Size,
            SortingOrder = ChipLooks.ChipOrder + 1,
            Color = Color.Clear,
        };
        Owner.Add(new SceneObject("Glint") { star });
        return star;
    }
}
