using Velvet.People;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The carriage of the lucky streak with its pony in front of it. Its place is the ground below the carriage's middle.</summary>
[Plays("Events/carriage", "still", "load", "roll")]
[Plays("Events/pony", "still", "trot", "nod")]
public sealed class StreakTeam : Part
{
    private const float PonyAhead = 330;
    private const float RiderWidth = 420, RiderHeight = 690, RiderFloor = -310, BelowRim = 80;

    /// <summary>
    /// The heroine looks out beside one or two presents. From the third one on she stands between the load, which would hide her face, and the front side
    /// of the carriage.
    /// </summary>
    private const int HighLoad = 3;
    private const float BesideLoad = -100, BeforeLoad = 80;

    /// <summary>A bell for each present, a note higher every time.</summary>
    [Names<SoundClip>] private static readonly string[] Bells = ["present_1", "present_2", "present_3", "present_4", "present_5", "present_6"];

    private readonly MySkeletonGraphic carriage;

    /// <summary>The same carriage without what lies in it, over whoever stands in it; none where nobody does.</summary>
    private readonly MySkeletonGraphic? front;
    private readonly MySkeletonGraphic pony;

    /// <param name="name">What it is called in the tree.</param>
    /// <param name="place">The ground below the carriage.</param>
    /// <param name="wins">In a row: so many presents lie on it.</param>
    /// <param name="isOnTheWay">It rolls, and the pony trots.</param>
    /// <param name="riderAmong">The heroine rides along, among so many presents; 0 when she stays away.</param>
    public StreakTeam(string name, RectTransform place, int wins, bool isOnTheWay = true, int riderAmong = 0) : base(name, place)
    {
        carriage = EventFigure.New("Events/carriage", isOnTheWay ? "roll" : "still");
        carriage.initialSkinName = SkinOf(wins);
        pony = EventFigure.New("Events/pony", isOnTheWay ? "trot" : "still");
        if (riderAmong is > 0 and < HighLoad) Add(NewRider(BesideLoad));
        Add(Standing("Pony", PonyAhead, pony));
        Add(Standing("Carriage", 0, carriage));
        if (riderAmong < HighLoad) return;
        front = EventFigure.New("Events/carriage", isOnTheWay ? "roll" : "still");
        front.initialSkinName = "front";
        Add(NewRider(BeforeLoad));
        Add(Standing("Front", 0, front));
    }

    public static string SkinOf(int wins) => $"grade-{Math.Clamp(wins, 0, LuckyStreakActivityController.MAX_STREAK_COUNT)}";

    /// <summary>The next present falls onto it, and a bell rings.</summary>
    public void Load(int wins)
    {
        carriage.Skeleton?.SetSkin(SkinOf(wins));
        foreach (var side in new[] { carriage, front })
        {
            side?.AnimationState?.SetAnimation(0, "load", false);
            side?.AnimationState?.AddAnimation(0, "roll", true, 0);
        }
        Sounds.Play(Bells[Math.Clamp(wins, 1, Bells.Length) - 1]);
    }

    /// <summary>Goes to a place and is heard on its way.</summary>
    public Tween Drive(Vector2 to, float seconds, Ease ease)
    {
        carriage.AnimationState?.SetAnimation(0, "roll", true);
        pony.AnimationState?.SetAnimation(0, "trot", true);
        Sounds.Play("hooves");
        return Tween.MoveAnchored(Rect, to, seconds).Ease(ease);
    }

    /// <summary>Stands, and the pony greets.</summary>
    public void Halt()
    {
        carriage.AnimationState?.SetAnimation(0, "still", true);
        pony.AnimationState?.SetAnimation(0, "nod", false);
        pony.AnimationState?.AddAnimation(0, "still", true, 0);
    }

    /// <summary>The rest of her would be seen below the carriage.</summary>
    private static SceneObject NewRider(float x) =>
        new("Rider", new RectTransform { Pivot = new(0.5f, 0), Size = new(2 * RiderWidth, RiderHeight), AnchoredPosition = new(x, BelowRim) })
        {
            new ClipArea(),
            new Heroine("Heroine", Pinned(Alignment.LowerCenter, 0, RiderFloor - BelowRim, RiderWidth, RiderHeight))
            {
                Does = "party",
                Figure = { IsFromHome = true },
            },
        };

    private static SceneObject Standing(string name, float x, MySkeletonGraphic figure) =>
        new(name, new RectTransform { AnchoredPosition = new(x, 0) }) { figure };
}
