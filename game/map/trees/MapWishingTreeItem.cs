using System.Collections;
using Velvet.Services;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>The ribbons of a wishing tree. Visitors tie them while the player is away; he sees the new ones fly in, and a touch reads one out.</summary>
public class MapWishingTreeItem : Component
{
    protected const float RevealTime = 0.2f;
    private const float FlightTime = 0.8f, FlightWidth = 3, FlightHeight = 2.4f;
    private const int Wishes = 10;

    [Names<SoundClip>] private static readonly string[] Notes = ["match_1", "match_2", "match_3", "match_4", "match_5", "match_6", "match_7", "match_8"];

    private int shown = -1, read;

    public required WishingTreeModel.WishTreeType Type { get; init; }

    /// <summary>In the order in which they are tied.</summary>
    public required IReadOnlyList<MySkeletonAnimation> ribbons { get; init; }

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

    /// <summary>Reads out what is written on one of the ribbons.</summary>
    public void ReadWish()
    {
        if (shown < 0) return;
        var wish = read++ % Math.Min(shown + 1, Wishes) + 1;
        Talks.Stop();
        Talks.Say(Owner, Texts.Of($"wish.{wish}"));
    }

    protected override void OnFirstFrame()
    {
        EventManager.RegisterEvent<int>(WishingTreeModel.WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, OnVisited);
        SetRibbonIndex(Model is { } visits ? IndexOf(visits.LastWishingTreeTapsCount(Type)) : -1);
        GameServerHelper.Instance?.GetVisitInfo();
        if (Model?.HasNewVisitorWishingTree(Type) == true) OnVisited(Model.GetVisitsNum(Type));
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<int>(WishingTreeModel.WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, OnVisited);

    /// <summary>Lets a ribbon fly to its place and tie itself there.</summary>
    protected virtual IEnumerator Tie(MySkeletonAnimation ribbon)
    {
        var (transform, rest) = (ribbon.Transform, ribbon.Transform.LocalPosition);
        ribbon.Owner.Active = true;
        ribbon.AnimationName = "fly";
        yield return Tween.Run(FlightTime, t =>
        {
            var height = FlightHeight * (1 - t) * (1 - t) + 0.3f * MathF.Sin(t * 2 * MathF.PI);
            transform.LocalPosition = rest + new Vector3(FlightWidth * (1 - t), height, 0);
        }).Ease(Ease.OutSine).On(ribbon);
        transform.LocalPosition = rest;
        ribbon.AnimationName = "idle";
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
            yield return Tie(ribbons[i]);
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
