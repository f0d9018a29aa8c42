/*
 * Decides when rare pieces are due and fetches pieces by kind from the object pool. Init resets
 * the spawn waves at the start of a stage, IsCreate asks the wave of one kind about a cell, and
 * IntervalApply moves the waves on by one accepted move. A true answer from IsCreate already
 * counts as a piece made, so ask only when the piece will really be placed. CreateItem takes no
 * part in that count.
 */
namespace Velvet.BoardCore;

/// <summary>Makes pieces from the templates of its scene, and knows when a rare one is due.</summary>
public sealed class ItemManager : Component
{
    /// <summary>
    /// Each wave reads its living count and the stage's tuning through these functions whenever it
    /// is asked, so nothing here goes stale between stages. A kind without an entry makes IsCreate
    /// throw.
    /// </summary>
    private readonly Dictionary<ItemType, SpawnWave> waves = new()
    {
        [ItemType.Donut] = new(
            static () => DonutItem.m_Count, static s => new(s.DonutSpawnLine, s.Donut_MinExist, s.Donut_MaxExist, s.Donut_Interval, s.Donut_SpawnCnt)),
        [ItemType.Spiral] = new(
            static () => SpiralItem.m_Count,
            static s => new(s.SpiralSpawnLine, s.Spiral_MinExist, s.Spiral_MaxExist, s.Spiral_Interval, s.Spiral_SpawnCnt))
        {
            ColumnsBindTopOnly = true,
        },
        [ItemType.TimeBomb] = new(
            static () => TimeBombItem.m_Count,
            static s => new(s.TimeBombSpawnLine, s.TimeBomb_MinExist, s.TimeBomb_MaxExist, s.TimeBomb_Interval, s.TimeBomb_SpawnCnt))
        {
            ColumnsBindTopOnly = true,
            PausesInBonusTime = true,
        },
        [ItemType.Mystery] = new(
            static () => MysteryItem.m_Count,
            static s => new(s.MysterySpawnLine, s.Mystery_MinExist, s.Mystery_MaxExist, s.Mystery_Interval, s.Mystery_SpawnCnt))
        {
            PausesInBonusTime = true,
        },
        [ItemType.Chameleon] = new(static () => ChameleonItem.m_Count, static s =>
            new(s.ChameleonSpawnLine, s.Chameleon_MinExist, s.Chameleon_MaxExist, s.Chameleon_Interval, s.Chameleon_SpawnCnt))
        {
            PausesInBonusTime = true,
        },
        [ItemType.Key] = new(static () => KeyItem.m_Count, static s => new(s.KeySpawnLine, s.Key_MinExist, s.Key_MaxExist, s.Key_Interval, s.Key_SpawnCnt))
        {
            ColumnsBindTopOnly = true,
            PausesInBonusTime = true,
            Condition = static () => Board.m_ListBottlePanel.Count > 0,
        },
    };

    public static ItemManager Instance { get; private set; } = null!;

    public List<ItemObj> List_Item { get; init; } = [];

    [Fresh] public MysteryData m_MysteryData { get; private set; } = null!;
    [Fresh] public S_TreeData m_S_TreeData { get; private set; } = null!;

    /// <summary>Begins a stage.</summary>
    public void Init()
    {
        foreach (var wave in waves.Values) wave.Init();
        // The data is loaded and totalled only while it is absent; the waves are reset above this
        // return because they must start afresh each stage.
        if (m_MysteryData is not null) return;
        (m_MysteryData, m_S_TreeData) = (DataManager.LoadMysteryData(), DataManager.LoadSTreeData());
        m_MysteryData.InitTotal();
        m_S_TreeData.InitTotal();
    }

    /// <summary>None, and a line in the log, for a kind without a template.</summary>
    public SceneObject? CreateItem(ItemType type)
    {
        // The first template of the kind wins if the list holds several.
        if (List_Item.Find(item => item.m_ItemType == type) is { } item)
            return ObjectPool.Instance.GetObject(item.m_ItemObj, MatchManager.Instance.GameField.Transform);
        Log.Error($"No template for the piece {type}");
        return null;
    }

    /// <summary>Whether a piece of a rare kind is due at a cell. <paramref name="istop"/> tells a column's top from a creator.</summary>
    public bool IsCreate(ItemType kind, Board bd, bool istop) => waves[kind].IsCreate(bd, istop);

    /// <summary>Counts an accepted move.</summary>
    public void IntervalApply()
    {
        // A wave that made a piece since the last call restarts its interval at 1, the others add
        // one. With an Interval of 3, the kind is held back until the third call.
        foreach (var wave in waves.Values) wave.IntervalApply();
    }

    protected override void OnCreate() => Instance = this;

    protected override void ForgetPictures()
    {
        // Until the list is filled again, CreateItem logs an error and returns null.
        List_Item.Clear();
        (Item.Swap_A, Item.Swap_B) = (null, null);
    }
}
