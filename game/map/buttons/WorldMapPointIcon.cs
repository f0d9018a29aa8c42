using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A map as an icon with a way there. It is locked while the task that opens it waits, and then its lock bursts.</summary>
[Plays("Map/Icons/island", "in_0", "strike", "still_1_A", "still_0", "in_1", "still_1")]
[Plays("Map/Icons/house", "in_0", "strike", "still_1_A", "still_0", "in_1", "still_1")]
public sealed class WorldMapPointIcon : Component
{
    private const string IslandTask = "T_AtticSailToIsland", SeenKey = "WorldMap.SeenOpen.";
    private const float TipTime = 1, TipWay = 80, TipAside = -130, IconSize = 0.62f;

    private bool isShowTip;

    /// <summary>The animation at whose end the caller is told. Another one may still be fading.</summary>
    private TrackEntry? anim;
    private Action? animOnComplete;
    private AnimType shown = (AnimType)(-1);

    public enum AnimType
    {
        Active,
        Disable,
        Activing,
    }

    public required MapPortal Portal { get; init; }
    public required MySkeletonGraphic _anim { get; init; }

    /// <summary>Says what has to be done before.</summary>
    public required SceneObject lockTips { get; init; }

    /// <summary>The card that can be touched.</summary>
    public required SceneObject animParent { get; init; }

    /// <summary>Adds the icon of the other map to the edge of this one.</summary>
    public static void AddTo(SceneObject screen, MapType other, RectTransform place)
    {
        var name = other.ToString();
        var picture = new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>($"Map/Icons/{name.ToLowerInvariant()}"),
            TakesTouches = false,
        };
        var card = new PushButton(name, ButtonLook.Side, place) { Sound = "beach" };
        var portal = new MapPortal { targetMapName = name, TaskId = IslandTask };
        var tip = new Caption("Text", TextLook.WhiteNumber with { Size = 36 }, new RectTransform().Fill(26, 6, 26, 6)) { Key = "task." + IslandTask };
        SceneObject plate = new Panel("Tip", "kit/pill", RectTransform.At(TipAside, 0, 400, 76)) { tip };
        plate.Add(new FadeGroup { BlocksTouches = false });
        card.Add(new SceneObject("Map", new RectTransform { LocalScale = new(IconSize, IconSize, 1), AnchoredPosition = new(0, 4) }) { picture });
        card.Add(portal);
        card.Add(plate);
        var icon = new WorldMapPointIcon { Portal = portal, _anim = picture, lockTips = plate, animParent = card.Item };
        screen.Add(card);
        screen.Add(new SceneObject("Way to " + name, new RectTransform()) { icon });
        icon.CallRepeatedly(() => card.Count = UserModel.Current is { } user ? Builders.CountNews(user, other) : 0, 1);
    }

    public void SetClickEnable(bool enable) => Portal.SetEnable(enable);
    public void SetClickCurrentCB(Action callback) => Portal.OnClickCurrentMapCB = callback;

    /// <summary>Tells what opens the map; the words rise and fade.</summary>
    public void ClickLockAreaTip()
    {
        if (isShowTip) return;
        isShowTip = true;
        SetClickEnable(false);
        var (group, rect) = (lockTips.Get<FadeGroup>()!, (RectTransform)lockTips.Transform);
        lockTips.Active = true;
        Tween.Run(TipTime, t =>
        {
            rect.AnchoredPosition = new(TipAside, TipWay * t);
            group.Alpha = 1 - t * t * t;
        }).On(this).Then(() =>
        {
            lockTips.Active = isShowTip = false;
            SetClickEnable(true);
        });
    }

    /// <summary>Shows the map as open, as locked, or how its lock bursts, and returns the seconds of that. It stands still for the delay.</summary>
    public float ShowAnim(AnimType animType, Action? callback, float delayTime)
    {
        animOnComplete = callback;
        (string First, string Rest) = animType switch
        {
            AnimType.Activing => ("in_0", "still_1_A"),
            AnimType.Disable => ("in_0", "still_0"),
            _ => ("in_1", "still_1"),
        };
        if (_anim.AnimationState is { } animations)
        {
            anim = animations.SetAnimation(0, First, false);
            if (animType == AnimType.Activing) anim = animations.AddAnimation(0, "strike", false, 0);
            animations.AddAnimation(0, Rest, true, 0);
        }
        _anim.freeze = delayTime > 0;
        if (delayTime > 0) CallLater(() => _anim.freeze = false, delayTime);
        return MiscUtils.SkelAnimationTime(_anim, First) + (animType == AnimType.Activing ? MiscUtils.SkelAnimationTime(_anim, "strike") : 0);
    }

    protected override void OnCreate()
    {
        lockTips.Active = false;
        Portal.OnClickLockAreaTip = ClickLockAreaTip;
        Follow();
    }

    protected override void OnFirstFrame()
    {
        if (_anim.AnimationState is { } animations) animations.Complete += OnInAnimComplete;
    }

    protected override void OnFrame() => Follow();

    private void OnInAnimComplete(TrackEntry track)
    {
        if (track != anim) return;
        var told = animOnComplete;
        anim = null;
        animOnComplete = null;
        told?.Invoke();
    }

    /// <summary>The icon is there as soon as the task that leads to the island is on offer.</summary>
    private void Follow()
    {
        if (UserModel.Current is not { } user) return;
        var isThere = user.GetTaskInfo(IslandTask).Status != TaskStatus.Unactive;
        if (animParent.Active != isThere) animParent.Active = isThere;
        var now = Portal.IsOpen ? AnimType.Active : AnimType.Disable;
        if (!isThere || now == shown || _anim.AnimationState is null) return;
        shown = now;
        var seen = SeenKey + Portal.targetMapName;
        var bursts = now == AnimType.Active && Portal.targetMapName == nameof(MapType.Island) && Preferences.GetInt(seen) == 0;
        if (bursts) Preferences.SetInt(seen, 1);
        ShowAnim(bursts ? AnimType.Activing : now, null, bursts ? 1 : 0);
    }
}
