/*
 * Puts the streak's carriage on the map and keeps it in step with the controller, which OnFrame
 * asks anew each time. New builds the figure hidden below an owner that carries the component, so
 * OnFrame can switch Figure off and on without switching off its own owner. A touch goes to the
 * controller together with this carriage; PlayClickAnim plays the greeting, and Greeted ends it
 * and reports back.
 */
using JxCore;
using MySkel;
using Velvet.HomeMap;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>The golden carriage by the house, or on the island's beach, while the lucky streak goes on. Touching it tells how it stands.</summary>
public sealed class LuckyStreakCarriage : Component
{
    private const float Size = 0.72f;

    /// <summary>
    /// No count of wins is -1, so the first frame on the map sets a skin even at 0 wins.
    /// </summary>
    private int shownWins = -1;
    private Action? onClickAnimComplete;

    /// <summary>None where no map is shown.</summary>
    public static LuckyStreakCarriage? instance => SingleObject.Get<LuckyStreakCarriage>();

    public required MySkeletonAnimation skel { get; init; }
    public required SceneObject Figure { get; init; }

    private static LuckyStreakActivityController? Controller => LuckyStreakActivityController.Current;

    public static SceneObject New(MapType map)
    {
        // On the beach it stands behind the boat, whose mast is higher.
        var (place, order) = map == MapType.House ? (MapPlaces.Local(962, 1092), 6100) : (MapPlaces.Local(752, 1296), 554);
        var skeleton = MapFigure.New("Events/carriage", "still");
        var figure = MapFigure.Place(skeleton, "Figure", order, default, Size);
        figure.Add(new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -order / 1000f) })
        {
            new BoxCollider { Size = new(4.2f, 3), Offset = new(0, 1.5f) },
        });
        figure.Active = false;
        return new("Lucky carriage", new Transform { LocalPosition = place }) { new LuckyStreakCarriage { skel = skeleton, Figure = figure }, figure };
    }

    /// <summary>It greets whoever touches it.</summary>
    public void PlayClickAnim(Action? onComplete = null)
    {
        if (skel.state is not { } state) return;
        onClickAnimComplete = onComplete;
        state.SetAnimation(0, "enter", false);
        state.Complete += Greeted;
    }

    protected override void OnCreate() => EventTriggerListener.Get(Owner).onClick += _ => Controller?.OnMapCarClicked(this);

    protected override void OnFrame()
    {
        var isShown = Controller is { IsCarOnMap: true };
        if (Figure.Active != isShown) Figure.Active = isShown;
        // The count is read only while the carriage is shown, and the skin is set only when the
        // count has changed.
        if (!isShown || Controller!.GetStreakCount(isPlayingLevel: false) is var wins && wins == shownWins) return;
        shownWins = wins;
        skel.Skeleton?.SetSkin(StreakTeam.SkinOf(wins));
    }

    private void Greeted(TrackEntry track)
    {
        skel.state!.Complete -= Greeted;
        // Taken out before it is called, so that a callback which starts another greeting keeps
        // the one it passes.
        var ended = onClickAnimComplete;
        onClickAnimComplete = null;
        skel.state.SetAnimation(0, "still", true);
        ended?.Invoke();
    }
}
