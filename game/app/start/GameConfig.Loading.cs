using System.Collections;
using Velvet.Activities;
using Velvet.App;
using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Players;

/// <summary>Brings the tables to the classes that use them.</summary>
public sealed partial class GameConfig
{
    /// <summary>So many are read between two pictures: most take less than a millisecond, and a player waits for all of them.</summary>
    private const int TablesAStep = 5;

    /// <summary>In this order: the levels have to know the last one that is open, all others may lean on what stands before them.</summary>
    private static readonly (string Table, Action<GameConfig> Read)[] LoadOrder =
    [
        ("CommonConf", static _ => CommonConfig.Instance.Init()),
        ("LevelSetConf", static _ => LevelSetConfig.Current.Init()),
        ("levels", static config => config.ParseLevels(config.GetConfig("levels"))),
        ("langConf", static _ => LangConfig.Current.Init()),
        ("PropConf", static _ => PropConfig.Current.Init()),
        ("AddMoves", static _ => AddMovesConfig.Instance.Init()),
        ("LevelSupply", static _ => LevelSupplyConfig.Current.Init()),
        ("AreaConfig", static _ => AreaConfig.Current.Init()),
        ("ObjectConfig", static _ => MapObjectConfig.Current.Init()),
        ("TaskConfig", static _ => TaskConfig.Current.Init()),
        ("SkinConfig", static _ => SkinConfig.Current.Init()),
        ("Closeup", static _ => CloseupConfig.Current.Init()),
        ("TalkConfig", static _ => TalkConfig.Current.Init()),
        ("SpeechConfig", static _ => SpeechConfig.Current.Init()),
        ("ClickFeedbackConfig", static _ => ClickFeedbackConfig.Current.Init()),
        ("CharactorMoveAnimConfig", static _ => CharactorMoveAnimConfig.Current.Init()),
        ("Character_Sorting", static _ => CharactorConfig.Current.Init()),
        ("CharacterInfo", static _ => CharacterInfoConfig.Current.Init()),
        ("ObjectNameConfig", static _ => ObjectNameConfig.Current.Init()),
        ("MapPointConfig", static _ => MapPointConfig.Current.Init()),
        ("WishingTreeConf", static _ => HouseWishTreeConfig.Current.Init()),
        ("IslandWishingTreeConf", static _ => IslandWishTreeConfig.Current.Init()),
        ("MapConfig", static _ => MapConfig.Current.Init()),
        ("localMails", static _ => LocalMailsConfig.Instance.Init()),
        ("SwearWords", static _ => SwearWordsConfig.Current.Init()),
        ("AnimSoundConfig", static _ => AnimSoundConfig.Instance.Init()),
        ("BeachActivityLevels", static _ => BeachActivityConfig.Current.Init()),
        ("BalloonActivityCommonConf", static _ => BalloonActivityConfig.Current.Init()),
        ("ToyCarActivityCommonConf", static _ => ToyCarActivityConfig.Current.Init()),
        ("BirdsWeights", static _ => BonusDataManager.Instance.Init()),
        ("LevelVideoTutorial", static _ => LevelVideoTutorialConfig.Current.Init()),
    ];

    private bool isLoaded;

    internal static int TableCount => LoadOrder.Length;

    /// <summary>Reads all tables, once.</summary>
    public void Load()
    {
        if (isLoaded) return;
        isLoaded = true;
        StartRoutine(LoadTables());
    }

    /// <summary>
    /// Reads the tables in one go, for scenes that begin without the start of the game. A start that comes later still reads them, and tells when it is done.
    /// </summary>
    public void LoadAtOnce()
    {
        foreach (var (_, read) in LoadOrder) read(this);
    }

    private IEnumerator LoadTables()
    {
        if (!OpenPacks())
        {
            yield return null;
            LaunchFailure.Handle(LaunchFailure.NoTables, () => StartRoutine(LoadTables()));
            yield break;
        }
        foreach (var tables in LoadOrder.Chunk(TablesAStep))
        {
            foreach (var (table, read) in tables) StartSteps.Run(table, () => read(this));
            yield return null;
        }
        LoadComplete.Call();
    }
}
