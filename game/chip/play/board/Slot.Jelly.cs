/*
 * Paints a cell's floor with jam, once, in levels whose goal is jelly. PaintJelly serves later
 * spreading and PaintJellyFirst the opening throw; both pass through StartPainting, which sets
 * IsPaintedJelly at once, while a routine shows the picture later. GenerateJellyLayer has to run
 * before that, or ShowJelly finds no layer and nothing appears. The opening throw ends by setting
 * the static isFirstJellyComplete, which the cells share.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Jam on the floor, which matches spread.</summary>
public sealed partial class Slot
{
    private const float DelayPaintJellyTime = 1.4f;
    private const float JellyEffectSpeed = 1;

    /// <summary>How high the first jam is thrown, in world units.</summary>
    private const float ThrowHeight = 300;

    private const float SplashTime = 1.9f;

    /// <summary>
    /// A class has one static constructor for its parts together, so the layer index declared with
    /// the empty layer is reset here too.
    /// </summary>
    static Slot() => World.OnReset(static () => (isFirstJellyComplete, jellyModeTileTestLogicIndex) = (false, 0));

    /// <summary>The jam that a level begins with has landed; true where there is none.</summary>
    public static bool isFirstJellyComplete { get; set; }

    [Fresh] public bool IsPaintedJelly { get; private set; }
    [Fresh] public SpriteRenderer? JellyLayer { get; private set; }

    public void GenerateJellyLayer()
    {
        JellyLayer = NewLayer("JellyLayer");
        JellyLayer.Enabled = false;
    }

    public void PaintJelly(bool decreaseCollect)
    {
        if (!StartPainting()) return;
        // Reached only by a cell that was not painted before, so painting it again does not lower
        // the goal a second time.
        if (decreaseCollect) GameMain.main.DecreaseCollect(CollectBlockType.Jelly, true);
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.JellyLayerMake) is { } spill)
        {
            // The local place and size are set anew because a pooled effect can still carry those
            // of its last use.
            spill.Transform.SetParent(Transform, keepWorld: false);
            (spill.Transform.LocalPosition, spill.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
            SpawnPool.Despawn(spill, DelayPaintJellyTime);
        }
        SoundSFX.PlayCap(SFXIndex.JellyMake, "");
        StartRoutine(DelayPaintJelly());
    }

    /// <summary>The jam that the level begins with, thrown from its goal.</summary>
    public void PaintJellyFirst()
    {
        if (StartPainting()) StartRoutine(DelayPaintJellyFirst());
    }

    private bool StartPainting()
    {
        if (isRailRoad || IsPaintedJelly || MapData.main.target != GoalTarget.Jelly) return false;
        // Set before the picture is seen, so a second call within the 1.4 seconds of delay is
        // refused. The assignment also yields the true that is returned.
        return IsPaintedJelly = true;
    }

    private IEnumerator DelayPaintJelly()
    {
        yield return Wait.Seconds(DelayPaintJellyTime);
        ShowJelly();
    }

    private IEnumerator DelayPaintJellyFirst()
    {
        yield return Wait.Seconds(1);
        SoundSFX.PlayCap(SFXIndex.JellyMake, "");
        // Without an effect object the throw is skipped, but the jam is still shown and the flag
        // below still set.
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.JamShootRed) is { } jam)
        {
            jam.Transform.SetParent(Transform);
            yield return Throw(jam.Transform);
            SpawnPool.Despawn(jam);
        }
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.JamSpreadRed) is { } splash)
        {
            splash.Transform.Position = Board.GetSlotPosition(x, y);
            SpawnPool.Despawn(splash, SplashTime);
        }
        SoundSFX.PlayCap(SFXIndex.JamDrop, "");
        ShowJelly();
        isFirstJellyComplete = true;
    }

    private IEnumerator Throw(Transform jam)
    {
        // Starts at no size, so the jam grows at the goal before it flies.
        var (start, size) = (Match3GameUI.Instance.GetCollectObjectGameCameraPosition(CollectBlockType.Jelly), Vector3.One);
        (jam.Position, jam.LocalScale) = (start, Vector3.Zero);
        yield return Tween.Scale(jam, 1, 0.74f).Ease(Ease.OutBack);
        var target = Board.GetSlotPosition(x, y);
        var bend = new Vector3((Transform.Position.X + target.X) / 2, float.Max(target.Y, Transform.Position.Y) + ThrowHeight, 0);
        for (var way = 0f; way < 1;)
        {
            // At a speed of 1 the flight lasts about a second. The share grows before it is used,
            // so the last step reaches or passes 1 and the jam does not stop short of the cell.
            way += Clock.Delta * JellyEffectSpeed;
            jam.Position = Utils.Bezier(way, start, bend, target);
            jam.LocalScale = Utils.Bezier(way, size, 3 * size, size);
            yield return null;
        }
    }

    private void ShowJelly()
    {
        if (JellyLayer != null) JellyLayer.Enabled = true;
    }

    private SpriteRenderer NewLayer([Names<SceneObject>(ContentAssistant.Folder)] string name) => NewLayer<SpriteRenderer>(name);

    /// <summary>
    /// The layer hangs in the cell's own transform and so moves along with the cell.
    /// </summary>
    private T NewLayer<T>([Names<SceneObject>(ContentAssistant.Folder)] string name) where T : Component =>
        ContentAssistant.main.GetItem(name, Transform).Get<T>()!;
}
