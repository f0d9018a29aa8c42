/*
 * Sends sparks, thrown things and popcorn from one cell to another. Sparks move straight by
 * actions, thrown things follow a drawn path fitted to their target, and popcorn flies by a named
 * curve. The methods that answer a float give the flight time in seconds, so that a caller can
 * wait for the landing. Each flight also clears up after itself, by an action or in Land and
 * LetGo.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>What flies from one cell to another.</summary>
public sealed partial class EffectController
{
    /// <summary>
    /// Ordered by the number of the colour less one, so entries must not be moved.
    /// </summary>
    private static readonly Color[] UmbrellaColours =
        [Color.Hex("F0281E"), Color.Hex("1BA2E3"), Color.Hex("6EC621"), Color.Hex("FFE000"), Color.Hex("9453B7"), Color.Hex("FF7B00"), Color.Hex("DA3984")];

    /// <summary>A spark of the colour that an umbrella takes from a match beside it.</summary>
    public void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color)
    {
        // The time is 0 because the actions below destroy the spark, after 0.45 + 0.2 seconds.
        if (ShowEffectAndDestroy(Particles + "Umbrella/Umbrella_strike_flying", start, 0, 0) is not { } spark) return;
        SetUmbrellaParticleColor(spark, color);
        spark.RunActions(
            new JxMoveTo(0.45f, end),
            new JxCallFunc(() =>
            {
                if (ShowEffectAndDestroy(Particles + "Umbrella/Umbrella_strike_arrived", end, 0, 2.5f) is { } arrived) SetUmbrellaParticleColor(arrived, color);
            }),
            new JxDelayTime(0.2f),
            new JxDestroy(0));
    }

    public static void SetUmbrellaParticleColor(SceneObject effect, ElementColor color)
    {
        // Colour 1 takes entry 0 and colour 7 entry 6; any other number falls outside the table
        // and gives black.
        var number = (int)color - 1;
        var shown = number >= 0 && number < UmbrellaColours.Length ? UmbrellaColours[number] : Color.Black;
        foreach (var particles in effect.GetAllBelow<ParticleSystem>(inactiveToo: true)) particles.StartColor = shown;
    }

    /// <summary>What jam jars and popcorn buckets throw at a cell; answers how long it flies.</summary>
    public float PlayTriggerFlyAnim(ElementModel elementModel, GridPosition endPos)
    {
        var effect = PieceLooks.Of(elementModel.type).Thrown;
        // A piece that throws nothing costs no time.
        if (effect == "") return 0;
        var way = new Vector3(endPos.col - elementModel.col, endPos.row - elementModel.row, 0);
        // Only the distance in columns decides: from column 3 to 4 is 1 and takes "flying_path2",
        // from 3 to 5 is 2 and takes "flying_path1", however many rows lie between.
        var path = MathF.Abs(way.X) < 2 ? "flying_path2" : "flying_path1";
        // The end is passed relative to the start, and a target to the left mirrors the path.
        return AddArctweenPathEffect("Effects/Path/flying_SceneObject_1", path, effect, new(elementModel.col, elementModel.row, 0), way, way.X < 0);
    }

    /// <summary>Lets an effect fly a drawn path that is fitted to its end; answers how long that takes.</summary>
    public float AddArctweenPathEffect(
        [Names<SceneObject>] string pathTemplate, string flyPath, [Names<SceneObject>] string effectPath, Vector3 start, Vector3 end, bool reflect)
    {
        if (AssetUtility.InstantiatePrefab(pathTemplate) is not { } path || AssetUtility.InstantiatePrefab(effectPath) is not { } effect) return 0;
        var holder = new SceneObject("Flight");
        // The holder stands at the start, the path hangs in it and the effect in the path, so the
        // path can be drawn from its own origin and destroying the holder ends all three.
        holder.Transform.HangIn(gridEffectsHolder, start);
        path.Transform.HangIn(holder.Transform);
        effect.Transform.HangIn(path.Transform);
        TrailRendererBugFix(effect);
        var seconds = 0f;
        if (path.Get<arcTweenEvent>() is { } tween)
        {
            // The path must be chosen and fitted to the target before Play.
            tween.Values["path"] = flyPath;
            tween.SetTargetPos(end, reflect);
            seconds = Convert.ToSingle(tween.Values["time"], null);
            tween.Play();
        }
        // Without a tween the time stays 0, so the holder goes at once instead of hanging still on
        // the board.
        holder.RunActions(new JxDelayTime(seconds), new JxDestroy(0));
        return seconds;
    }

    /// <summary>A piece of popcorn, which is a violet jelly, flies to its cell; answers how long that takes.</summary>
    public float PopcornFlyCurve(Vector2 startPos, GridPosition end)
    {
        var way = new Vector2(end.col, end.row) - startPos;
        // Grows with the square of the distance: 1 cell gives 0.8 seconds, 10 cells 0.8 + 0.2 * 99
        // / 143, about 0.94, and 12 cells or more 1.0. The clamp also keeps nearer targets at 0.8.
        var seconds = 0.8f + 0.2f * Numbers.Clamp01((way.LengthSquared - 1) / 143);
        // The time is answered even when no piece could be made, so a caller waits just as long.
        if (AssetUtility.CreateElement(ElementModel.CreatePopcorn(), mask: false)?.Owner is not { } piece) return seconds;
        piece.Transform.HangIn(gridEffectsHolder);
        piece.Transform.LocalPosition = startPos;
        piece.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        piece.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Purple_Box);
        var trail = AssetUtility.InstantiatePrefab(Particles + "popcornbucket/PopcornBucket_fiying");
        trail?.Transform.HangIn(piece.Transform);
        TrailRendererBugFix(trail);
        // Takes the distance, not the end point; the curve is the one that CurveTemplates
        // registers under this name. Landing hangs on the callback, so the piece is cleared up
        // only once the flight reports its end.
        Fly(new(piece, way.X, way.Y, 1, 1, seconds) { endCallBack = () => Land(piece, trail) }, "PopcornFlyCurve");
        return seconds;
    }

    /// <summary>It lies there until the real piece has taken its place.</summary>
    private static void Land(SceneObject piece, SceneObject? trail)
    {
        // Puts the piece back among the resting ones, since it flew above the grid.
        piece.SetSortingLayer("Default");
        piece.SetSortingOrder(0);
        if (trail != null) AssetUtility.PoolDestroy(trail);
        piece.RunActions(new JxDelayTime(0.3f), new JxCallFunc(() => LetGo(piece)));
    }

    private static void LetGo(SceneObject piece)
    {
        // The pooled skeleton goes back before the piece is destroyed. If the skeleton is the
        // piece itself, it is only destroyed, not pooled as well.
        if (piece.Get<ItemView>()?.pooledObj is { } skeleton && skeleton != piece) AssetUtility.PoolDestroy(skeleton);
        World.Destroy(piece);
    }
}
