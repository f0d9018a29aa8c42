/*
 * Builds and updates one goal: a picture, and below it a plate with either the number left or a
 * tick. New makes the objects, and InitView then fills them from a TargetModel before pieces are
 * counted. Above the board, LevelTopBar lowers num as pieces land and calls ShowCompleteAnim at
 * the end. Setting num or Completed redraws the plate through UpdateNum, from the fields left and
 * completed.
 */
using Velvet.Assets;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A goal with its picture and how much of it is left, or a tick.</summary>
public sealed class Require : Component
{
    private const string Plain = "kit/count";
    private const string Done = "kit/count-done";

    /// <summary>
    /// Turns the skeleton's width from its own units into pixels, for the scale in Show.
    /// </summary>
    private const float PixelsPerUnit = 100;

    private readonly TargetCollectEffect targetCollectEffect = new();

    public required Icon itemRender { get; init; }
    public required Panel numBg { get; init; }
    public required Caption numLabel { get; init; }
    public required Icon complete { get; init; }

    private int left;
    private bool completed;

    public int num
    {
        get => left;
        set
        {
            left = value;
            UpdateNum();
        }
    }

    public bool Completed
    {
        get => completed;
        set
        {
            completed = value;
            UpdateNum();
        }
    }

    /// <summary>Where pieces land.</summary>
    public Vector3 FlyTarget => itemRender.Rect.Position;

    public static Require New(string name, RectTransform place)
    {
        // For a place of 150 by 150 the picture is 116 wide and the plate 93; at a width of 100
        // they are 66 and 80, as the clamp lifts 62. A width of 34 or less leaves no picture.
        var (picture, count) = (place.Size.X - 34, Math.Clamp(place.Size.X * 0.62f, 80, 96));
        var (top, bottom) = (place.Size.Y / 2 + 8, -place.Size.Y / 2 - 4);
        var goal = new Require
        {
            itemRender = new("Picture", "kit/pixel", At(0, top - picture / 2, picture, picture)),
            numBg = new("Count", Plain, At(0, bottom + 29, count, 58)),
            numLabel = new("Number", new TextLook(true, 42, Color.White) { Lip = 3, LipColor = Color.Hex("2B0D3A") }, new RectTransform().Fill(bottom: 2)),
            complete = new("Tick", "kit/glyph-check", new RectTransform().Fill(14, 10, 14, 12)),
        };
        goal.numBg.Add(goal.numLabel);
        goal.numBg.Add(goal.complete);
        _ = new SceneObject(name, place) { goal, goal.itemRender, goal.numBg };
        return goal;
    }

    /// <summary>Only above the board its picture moves.</summary>
    public void InitView(RequireType requireType, TargetModel targetModel)
    {
        var (picture, type) = (GoalPictures.Of(targetModel.conf), GoalSkeletons.TypeOf(targetModel.conf));
        var itemSkel = requireType is RequireType.LevelTopBar ? AssetUtility.CreateTargetSkel(type) : null;
        if (itemSkel is null) itemRender.Image.Sprite = Resources.Picture(picture);
        else Show(itemSkel, picture);
        // Comes after Show, because SetView keeps the scale that the view has now, and a pulse
        // returns to it.
        targetCollectEffect.SetView(itemSkel ?? itemRender.Item, type);
        (left, completed) = requireType is RequireType.LevelRequirePreview or RequireType.LevelStartPreview
            ? (targetModel.numReq, false)
            : (targetModel.GetRemainNum(), targetModel.isComplete);
        // On LevelFailed an unmet goal has no plate, just its picture.
        numBg.Item.Active = completed || requireType is not RequireType.LevelFailed;
        UpdateNum();
    }

    public void ShowCollectAnimAndPlaySound()
    {
        targetCollectEffect.ShowAnimCollected();
        SoundManager_N.Instance?.CollectElement();
    }

    public void ShowParticleEffect([Names<SceneObject>] string name, float destroyDelay)
    {
        if (EffectController.current is not { } effects || AssetUtility.InstantiatePrefab(name) is not { } effect) return;
        effect.Transform.SetParent(effects.uiEffectsHolder, keepWorld: false);
        effect.Transform.Position = FlyTarget.WithZ(effects.uiEffectsHolder.Position.Z);
        AssetUtility.PoolDestroy(effect, destroyDelay);
    }

    /// <summary>The last one has arrived.</summary>
    public void ShowCompleteAnim()
    {
        // Comes before the swelling, so that the plate already has its tick while it moves for 0.5
        // seconds.
        Completed = true;
        Tween.Sequence()
            .Append(Tween.Scale(numBg.Rect, 1.6f, 0.1f))
            .Append(Tween.Scale(numBg.Rect, 0.8f, 0.15f))
            .Append(Tween.Scale(numBg.Rect, 1.15f, 0.15f))
            .Append(Tween.Scale(numBg.Rect, 1, 0.1f))
            .On(numBg.Rect);
    }

    /// <summary>In the place and the size of the still picture.</summary>
    private void Show(SceneObject itemSkel, string picture)
    {
        var skeleton = itemSkel.Get<MySkeletonGraphic>()!;
        // The skin is named by what follows the first slash, so "a/b" gives "b"; a name without a
        // slash is taken whole, since IndexOf gives -1. It is set before Initialize, which builds
        // the skeleton with it.
        skeleton.initialSkinName = picture[(picture.IndexOf('/') + 1)..];
        skeleton.Initialize(overwrite: true);
        var scale = itemRender.Rect.Width / (skeleton.skeletonDataAsset!.GetSkeletonData(false)!.width * PixelsPerUnit);
        itemSkel.Transform.LocalScale = new(scale, scale, 1);
        // Just the image goes off: the item stays on, as the skeleton hangs in it and FlyTarget
        // reads its place.
        itemRender.Image.Enabled = false;
        itemRender.Item.Add(itemSkel);
    }

    private void UpdateNum()
    {
        numBg.Image.Sprite = Resources.Picture(completed ? Done : Plain);
        numLabel.Label.Text = $"{left}";
        (numLabel.Item.Active, complete.Item.Active) = (!completed, completed);
    }
}
