namespace Velvet.Home;

/// <summary>
/// How a timed activity shows itself outside of its own screens: its card at the edge of both maps, and what it adds to Play and to the
/// start box of the third board. Its row is added from its own folder.
/// </summary>
/// <param name="Place">Cards with a lower number stand above it.</param>
public sealed record ActivityFace(ActivityType Type, [property: Names<Sprite>] string Picture, bool IsLeft, int Place)
{
    private static readonly List<ActivityFace> Rows = [];

    /// <summary>In the order of their cards, the left ones first: where only one can have its say, it is the first.</summary>
    public static IReadOnlyList<ActivityFace> All => Rows;

    /// <summary>Called when the card is touched.</summary>
    public Action Open { get; init; } = static () => { };

    /// <summary>The card says that something waits.</summary>
    public Func<bool> HasNews { get; init; } = static () => false;

    /// <summary>What stands on the map's Play button, made for each map.</summary>
    public Func<Component>? OnPlay { get; init; }

    /// <summary>What stands on the ground of a map; it comes and goes by itself.</summary>
    public Func<MapType, SceneObject?> OnGround { get; init; } = static _ => null;

    /// <summary>What the start box of a level shows of it; none when it has nothing to say there.</summary>
    public Func<LevelStatus, StartDecoration?> InStartBox { get; init; } = static _ => null;

    /// <summary>Asks whoever leaves a level whether to lose what the event has at stake there; false when nothing is at stake.</summary>
    public Func<QuitRequest, bool> AsksToStay { get; init; } = static _ => false;

    /// <summary>Something is at stake before the first move, too.</summary>
    public bool AsksBeforeFirstMove { get; init; }

    /// <summary>Whether its card is there now.</summary>
    public bool IsShown => IsOpen(Type);

    /// <summary>Seconds until it ends.</summary>
    public float Remaining => (float)TimeLeft(Type);

    /// <summary>What the calendar of activities says of each.</summary>
    internal static Func<ActivityType, bool> IsOpen { private get; set; } = static _ => false;
    internal static Func<ActivityType, double> TimeLeft { private get; set; } = static _ => 0;

    /// <summary>Something waits in any activity of the map.</summary>
    internal static Func<bool> IsNewsOnMap { get; set; } = static () => false;

    /// <summary>Call it from a <c>[ModuleInitializer]</c>.</summary>
    public static void Add(ActivityFace row)
    {
        Rows.Add(row);
        Rows.Sort(static (one, other) => (!one.IsLeft, one.Place).CompareTo((!other.IsLeft, other.Place)));
    }

    /// <summary>Lets an event that has something at stake ask the player, and lead on from there. False when none asks.</summary>
    public static bool AskToStay(QuitRequest request) =>
        Rows.Exists(face => (face.AsksBeforeFirstMove || request.quitSource is not QuitSource.QuitWithoutMove) && face.AsksToStay(request));
}

/// <summary>What an activity adds to the start box of a level, made anew each time.</summary>
public sealed record StartDecoration
{
    /// <summary>Stands across the card, above the goals, in its own size.</summary>
    public SceneObject? Strip { get; init; }

    /// <summary>Looks over the card in place of the friends; places count from the middle of its upper edge.</summary>
    public SceneObject? Above { get; init; }

    /// <summary>The friends stay, and what stands above passes in front of them.</summary>
    public bool KeepsFriends { get; init; }

    /// <summary>Tells whether the player may enter, in place of lives, and offers what is missing.</summary>
    public Func<bool>? LetsIn { get; init; }
}
