using System.Text.Json;
using Match3;

namespace Velvet.Players;

/// <summary>How far the player has come in the levels, and the boosters for them.</summary>
public sealed class PlayerMatch3Data
{
    private const int IngameBoosterCount = 5;
    private const int FirstBoosters = 2;
    private const string FirstJewels = "jp";

    private static readonly int HeadStartBoosterCount = Enum.GetValues<HeadStartBoosterType>().Length;

    /// <summary>The next level to play.</summary>
    public int level = 1;
    public int turnPlay;

    /// <summary>By <see cref="BoosterType"/>.</summary>
    public int[] ingameBooster = [];

    /// <summary>By <see cref="HeadStartBoosterType"/>, as the next two.</summary>
    public int[] headStartBoosterCounts = [];
    public HeadStartBoosterInfinity[] headStartBoosterInfinities = [];
    public bool[] showTutorialStartBooster = [];
    public bool[] showTutorialIngameBooster = [];

    /// <summary>The look of the pieces.</summary>
    public string jewelPackId = "";
    public string[] unlockedJewelPackIds = [];

    [KeepsMore] public Dictionary<string, JsonElement>? more;

    public int GetIngameBoosterCount(BoosterType type) => ingameBooster[(int)type];
    public int GetHeadStartBoosterCount(HeadStartBoosterType type) => headStartBoosterCounts[(int)type];
    public void AddIngameBooster(BoosterType type, int count) => Add(ref ingameBooster[(int)type], count);
    public void AddHeadStartBooster(HeadStartBoosterType type, int count) => Add(ref headStartBoosterCounts[(int)type], count);

    public int GetInfinityRemainingTime(HeadStartBoosterType type) => headStartBoosterInfinities[(int)type].GetInfinityRemainingTime();
    public void AddHeadStartBoosterInfinity(HeadStartBoosterType type, int timeInSec) => headStartBoosterInfinities[(int)type].AddInfinity(timeInSec);

    /// <summary>Gives a new player the first boosters, and an older record what it lacks.</summary>
    public void Repair()
    {
        Fill(ref showTutorialIngameBooster, IngameBoosterCount, static () => false);
        Fill(ref ingameBooster, IngameBoosterCount, static () => FirstBoosters);
        Fill(ref showTutorialStartBooster, HeadStartBoosterCount, static () => false);
        Fill(ref headStartBoosterCounts, HeadStartBoosterCount, static () => FirstBoosters);
        Fill(ref headStartBoosterInfinities, HeadStartBoosterCount, static () => new());
        if (jewelPackId.Length == 0) jewelPackId = FirstJewels;
        if (unlockedJewelPackIds.Length == 0) unlockedJewelPackIds = [FirstJewels];
    }

    private static void Add(ref int stock, int count) => stock = Math.Max(stock + count, 0);

    private static void Fill<T>(ref T[] items, int count, Func<T> make)
    {
        if (items.Length < count) items = [.. Enumerable.Range(0, count).Select(_ => make())];
    }
}

/// <summary>A time in which a booster costs nothing.</summary>
public sealed class HeadStartBoosterInfinity : UnlimitedTime;
