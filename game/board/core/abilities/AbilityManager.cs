using System.Collections;

namespace Velvet.BoardCore;

/// <summary>
/// Carries out what specials do: which cells burst, when, and what is seen and heard of it. The board is not at rest while any of it runs,
/// and some of it holds the board still. An effect that fails halfway counts as over, so nothing waits for ever.
/// </summary>
public sealed partial class AbilityManager : Component
{
    /// <summary>Seconds from one cell of a shot to the next.</summary>
    private const float SerialBrustDelay = 0.08f;

    private readonly List<Routine> running = [];
    private readonly List<Routine> holding = [];

    public static AbilityManager Instance { get; private set; } = null!;

    /// <summary>Shots, flights and blasts are under way.</summary>
    public bool IsBusy => running.Exists(static routine => !routine.IsDone);

    /// <summary>Nothing falls and matches meanwhile.</summary>
    public bool HoldsBoard => holding.Exists(static routine => !routine.IsDone);

    private static MatchManager MatchMgr => MatchManager.Instance;
    private static EffectManager EffectMgr => EffectManager.Instance;

    /// <summary>Lets the board wait for a routine, whoever runs it.</summary>
    public void Await(Routine? routine)
    {
        running.RemoveAll(static other => other.IsDone);
        if (routine is { IsDone: false }) running.Add(routine);
    }

    protected override void OnCreate() => Instance = this;

    private void Run(IEnumerator body) => Await(StartRoutine(body));

    /// <summary>Runs it on a board that stands still.</summary>
    private void RunAlone(IEnumerator body)
    {
        holding.RemoveAll(static other => other.IsDone);
        if (StartRoutine(body) is not { } routine) return;
        holding.Add(routine);
        Await(routine);
    }

    private static void Sound([Names<SoundClip>] string clip) => gemRound.SoundManager.PlayEffect(clip, false, 1);

    /// <summary>Hits a cell that a special reaches.</summary>
    private static void Hit(Board cell, ItemType type, float delay = 0) => cell.Brust(true, delay, true, false, type);

    /// <summary>Hits a cell that was aimed at.</summary>
    private static void HitDirectly(Board cell) => cell.Brust(false, 0, true, true, ItemType.None);

    /// <summary>Takes a cell at once and lets it go off after the delay.</summary>
    private static void HitLater(Board cell, float delay) => cell.Brust(false, delay, true, false, ItemType.None);

    /// <summary>Hits ring after ring of cells, and spreads jam when it begins in some.</summary>
    private static IEnumerator HitRings(IEnumerable<List<Board>> rings, ItemType type, bool isJam, float pause)
    {
        foreach (var ring in rings)
        {
            foreach (var cell in ring)
            {
                Hit(cell, type);
                if (isJam) cell.JamPanelCreate();
            }
            yield return Wait.Seconds(pause);
        }
    }

    private static IEnumerable<List<Board>> RingsAround(Board board, int range) =>
        Enumerable.Range(1, range).Select(r => board.GetBoardAround(r, onlyboundary: true)).ToList();

    private void Shake(float power) => StartRoutine(CoShake(power));

    /// <summary>Shakes all pictures by the same way, six times.</summary>
    private static IEnumerator CoShake(float power)
    {
        for (var i = 0; i <= 6; i++)
        {
            var offset = i == 6 ? Vector3.Zero : new(RandomOffset(power), RandomOffset(power), 0);
            foreach (var cell in MatchMgr.m_ListBoard)
            {
                if (cell.m_Item is { } item) item.Look.Transform.LocalPosition = offset;
            }
            yield return null;
        }
    }

    private static float RandomOffset(float power) => (RandomSource.Range(0, 2) == 1 ? -1 : 1) * RandomSource.Range(0.02f, power);
}
