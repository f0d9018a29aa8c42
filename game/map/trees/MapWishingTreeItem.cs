using System.Collections;
using Velvet.Services;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>The ribbons of a wishing tree. Visitors tie them while the player is away; he sees the new ones fly in, and a touch reads one out.</summary>
public class MapWishingTreeItem : Component
{
    /// <summary>A ribbon flies slanted, in degrees.</summary>
    protected const float ROTATION_FORM_ANIM = 60;
    private const float RevealTime = 0.2f, FlightTime = 0.8f;
    private const int Wishes = 10;

    [Names<SoundClip>] private static readonly string[] Notes = ["match_1", "match_2", "match_3", "match_4", "match_5", "match_6", "match_7", "match_8"];

    private int shown = -1, read;

    public required WishingTreeModel.WishTreeType Type { get; init; }

    /// <summary>Carries the ribbon that comes.</summary>
    public required Transform flyNode { get; init; }
    public required MySkeletonAnimation flyRibbonAnim { get; init; }

    /// <summary>From how far a ribbon comes.</summary>
    public float treeWidth { get; protected set; } = 5;
    public float treeHeight { get; protected set; } = 6;

    /// <summary>The place where the next one is tied.</summary>
    protected MySkeletonAnimation? ribbonNeadToShow { get; private set; }

    /// <summary>In the order in which they are tied.</summary>
    public List<MySkeletonAnimation> ribbons { get; } = [];

    /// <summary>Where its places for ribbons hang, below it.</summary>
    public string bonesPath { get; init; } = "Ribbons";

    public required PassingTalks Talks { get; init; }

    private static WishingTreeModel? Model => UserModel.Current?.GetDataModel<WishingTreeModel>();

    /// <summary>The ribbon of a number; the last one for those that have no place of their own.</summary>
    public MySkeletonAnimation? GetRibbon(int index) => index < 0 ? null : ribbons[Math.Min(index, ribbons.Count - 1)];

    /// <summary>Shows all ribbons up to a number.</summary>
    public void SetRibbonIndex(int ribbonIndex)
    {
        shown = ribbonIndex;
        for (var i = 0; i < ribbons.Count; i++) ribbons[i].Owner.Active = i <= ribbonIndex;
    }

    /// <summary>Takes all places that hang there, after those that it has.</summary>
    public void AudoAddribbones()
    {
        if (Owner.Find(bonesPath) is { } places) ribbons.AddRange(places.Transform.Children.Select(static place => place.Owner.Get<MySkeletonAnimation>()!));
    }

    /// <summary>Reads out what is written on one of the ribbons.</summary>
    public void ReadWish()
    {
        if (shown < 0) return;
        var wish = read++ % Math.Min(shown + 1, Wishes) + 1;
        Talks.Stop();
        Talks.Say(Owner, Texts.Of($"wish.{wish}"));
    }

    protected override void OnCreate() => AudoAddribbones();

    protected override void OnFirstFrame()
    {
        EventManager.RegisterEvent<int>(WishingTreeModel.WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, OnVisited);
        SetRibbonIndex(Model is { } visits ? IndexOf(visits.LastWishingTreeTapsCount(Type)) : -1);
        GameServerHelper.Instance?.GetVisitInfo();
        if (Model?.HasNewVisitorWishingTree(Type) == true) OnVisited(Model.GetVisitsNum(Type));
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<int>(WishingTreeModel.WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, OnVisited);

    /// <summary>Dresses the ribbon that flies as one of the tree, and lets it flutter.</summary>
    public virtual void SetFlyRibbonAnimation([Names<SkeletonDataAsset>] string skinName)
    {
        flyRibbonAnim.skeletonDataAsset = Resources.Load<SkeletonDataAsset>(skinName);
        flyRibbonAnim.Initialize(overwrite: true);
        flyRibbonAnim.state?.SetAnimation(0, "fly", loop: true);
    }

    /// <summary>The ribbon that has come is tied.</summary>
    public void ShowRibbon()
    {
        if (ribbonNeadToShow is not { } ribbon) return;
        ribbon.Owner.Active = true;
        Tween.Run(RevealTime, share => ribbon.Skeleton?.a = share).On(ribbon);
    }

    public void ResetFlyRibbonTrans(bool ribbonFliped)
    {
        (flyNode.LocalPosition, flyNode.LocalScale) = (Vector3.Zero, Vector3.One);
        var size = flyRibbonAnim.Transform.LocalScale;
        (flyRibbonAnim.Transform.LocalScale, flyRibbonAnim.Transform.LocalAngles) = (size.WithX(ribbonFliped ? size.Y : -size.Y), new(0, 0, ROTATION_FORM_ANIM));
    }

    public void SetFlyNodeVisiable(bool isVisible) => flyNode.Owner.Active = isVisible;

    /// <summary>Lets the ribbon fly to the place of the one that it becomes.</summary>
    protected virtual IEnumerator Fly(Transform goal)
    {
        yield return Tween.Run(FlightTime, t =>
        {
            var height = treeHeight * 0.4f * (1 - t) * (1 - t) + 0.3f * MathF.Sin(t * 2 * MathF.PI);
            flyNode.LocalPosition = goal.LocalPosition + new Vector3(treeWidth * 0.6f * (1 - t), height, 0);
            flyRibbonAnim.Transform.LocalAngles = new(0, 0, ROTATION_FORM_ANIM * (1 - t));
        }).Ease(Ease.OutSine).On(this);
    }

    private IEnumerator Tie(int index)
    {
        var ribbon = ribbonNeadToShow = ribbons[index];
        ResetFlyRibbonTrans(ribbonFliped: true);
        SetFlyNodeVisiable(true);
        SetFlyRibbonAnimation(WishingTrees.ColorOf(index));
        yield return Fly(ribbon.Transform);
        SetFlyNodeVisiable(false);
        ShowRibbon();
    }

    /// <summary>Once every ribbon is there, a look hangs among them.</summary>
    private static string? TakePresent(UserModel user)
    {
        if (SkinConfig.Current.GetPresentOfVisitors(user.CurrentMap.ToString()) is not { } look || user.GetSkinStatus(look.id).IsOwnSkin(look.index))
            return null;
        user.GetSkin(look.GetKey(), TrackGotSource.Visit, newSkin: true);
        return look.GetKey();
    }

    private int IndexOf(int taps) => WishingTreeModel.GetWishingTreeConfig(Type)!.RibbonOf(taps);

    private void OnVisited(int visits)
    {
        StopAllRoutines();
        StartRoutine(TieAll(IndexOf(visits)));
    }

    private IEnumerator TieAll(int last)
    {
        yield return Wait.Until(static () => MapScreen.Current is { IsAtRest: true });
        yield return Wait.Seconds(1);
        for (var i = shown + 1; i <= last && i < ribbons.Count; i++)
        {
            yield return Tie(i);
            Sounds.Play(Notes[i % Notes.Length]);
            shown = i;
        }
        if (UserModel.Current is not { } user) yield break;
        Model?.ResetWishingTreeLastVisibleCount(Type);
        var present = shown == ribbons.Count - 1 ? TakePresent(user) : null;
        UserFile.Write(user);
        if (present is not null) MapVisitUnlockSkinItem.Current?.Show(present);
    }
}
