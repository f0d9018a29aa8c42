using Velvet.People;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The carriage of the lucky streak with its pony before it. Its place is the ground below the carriage's middle.</summary>
[Plays("Events/carriage", "still", "load", "roll")]
[Plays("Events/pony", "still", "trot", "nod")]
public sealed class StreakTeam : Part
{
    private const float PonyAhead = 330;
    private const float RiderWidth = 420, RiderHeight = 690, RiderFloor = -330, Rim = 120;

    /// <summary>From the third present on she sits before the load, which would hide her face.</summary>
    private const int HighLoad = 3;
    private const float BeforeLoad = 110;

    /// <summary>A bell for each present, a note higher every time.</summary>
    [Names<SoundClip>] private static readonly string[] Bells = ["present_1", "present_2", "present_3", "present_4", "present_5", "present_6"];

    private readonly MySkeletonGraphic carriage;
    private readonly MySkeletonGraphic pony;

    /// <param name="name">What it is called in the tree.</param>
    /// <param name="place">The ground below the carriage.</param>
    /// <param name="wins">In a row: so many presents lie on it.</param>
    /// <param name="isOnTheWay">It rolls, and the pony trots.</param>
    /// <param name="hasRider">The heroine sits among the presents.</param>
    public StreakTeam(string name, RectTransform place, int wins, bool isOnTheWay = true, bool hasRider = false) : base(name, place)
    {
        carriage = EventFigure.New("Events/carriage", isOnTheWay ? "roll" : "still");
        carriage.initialSkinName = SkinOf(wins);
        pony = EventFigure.New("Events/pony", isOnTheWay ? "trot" : "still");
        var isLoadHigh = wins >= HighLoad;
        if (hasRider && !isLoadHigh) Add(NewRider(0));
        Add(Standing("Pony", PonyAhead, pony));
        Add(Standing("Carriage", 0, carriage));
        if (hasRider && isLoadHigh) Add(NewRider(BeforeLoad));
    }

    public static string SkinOf(int wins) => $"grade-{Math.Clamp(wins, 0, LuckyStreakActivityController.MAX_STREAK_COUNT)}";

    /// <summary>The next present falls onto it, and a bell rings.</summary>
    public void Load(int wins)
    {
        carriage.Skeleton?.SetSkin(SkinOf(wins));
        carriage.AnimationState?.SetAnimation(0, "load", false);
        carriage.AnimationState?.AddAnimation(0, "roll", true, 0);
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

    /// <summary>Seen from the rim upwards.</summary>
    private static SceneObject NewRider(float x) =>
        new("Rider", new RectTransform { Pivot = new(0.5f, 0), Size = new(2 * RiderWidth, RiderHeight), AnchoredPosition = new(x, Rim) })
        {
            new ClipArea(),
            new Heroine("Heroine", Pinned(Alignment.LowerCenter, 0, RiderFloor - Rim, RiderWidth, RiderHeight))
            {
                Does = "party",
                Figure = { IsFromHome = true },
            },
        };

    private static SceneObject Standing(string name, float x, MySkeletonGraphic figure) =>
        new(name, new RectTransform { AnchoredPosition = new(x, 0) }) { figure };
}
