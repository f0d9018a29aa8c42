using System.Runtime.CompilerServices;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>
/// From level 200 on, extra levels bring birds to the roof. At the next full hundred these fly on and leave a present,
/// while the road of the main levels goes on as ever.
/// </summary>
public sealed partial class BonusDataManager : IOrderAction
{
    private const int FirstLevel = 200, Stretch = 100;
    private const string Weights = "BirdsWeights";

    /// <summary>What the player has answered to the invitation: nothing yet, or yes.</summary>
    private const int Invited = 1, Entered = 2;

    [ModuleInitializer]
    internal static void ComeToMap()
    {
        MapGreetings.Others.Add(static () => Instance);
        MapScreen.GroundBuilt += static (map, ground) => { if (map == MapType.House) RoofBirds.AddTo(ground); };
        AddStarBox.Elsewhere = static () => Instance.IsRunning && MapScreen.Current is { Map: MapType.House } ? Texts.Of("birds.stars", Texts.Of("birds.go")) : null;
        MapScreen.HudBuilt += static (map, hud) => { if (map == MapType.House) BirdsButton.AddTo(hud); };
    }

    /// <summary>Coins when the player has all looks.</summary>
    public int BonusGoldNum { get; private set; }

    /// <summary>How often each bird comes.</summary>
    public OrderedDictionary<BirdType, int> BirdWeight { get; } = [];

    /// <summary>Looks that are given together, joined by "&amp;".</summary>
    public List<string> BonusSkin { get; } = [];

    /// <summary>The player is past the last level that has a number of its own.</summary>
    public static bool isBonus => PlayerData.GetLevel() > LevelRoad.LastLevel;

    /// <summary>The birds can be visited from the map.</summary>
    public bool IsRunning => maxLevel != NoLevel;

    private static UserModel? User => UserModel.Current;

    /// <summary>The last full hundred that the player has reached.</summary>
    private static int LastStation => PlayerData.GetLevel() / Stretch * Stretch;

    public void Init()
    {
        BonusGoldNum = CommonConfig.levelEndBonusGold;
        BonusSkin.Clear();
        BirdWeight.Clear();
        ConfigTable.Read("LevelEndBonus", "BonusDataManager::Init: LevelEndBonus", (_, row) => BonusSkin.Add(row.GetString("Reward", "")));
        ConfigTable.Read(Weights, "BonusDataManager::Init: " + Weights, (_, row) =>
        {
            var name = row.GetString("BirdsName", "");
            if (Enum.TryParse<BirdType>(name, ignoreCase: true, out var bird)) BirdWeight.TryAdd(bird, row.GetInt("Weights"));
            else JxDebug.LogError($"Bonus 鸟 权重表 [{Weights}] [{name}] 问题");
        });
    }

    /// <summary>The next extra level; -1 when there are none. Each comes once before any comes again.</summary>
    public int GetBonusLevel()
    {
        var levels = GameConfig.Instance!.BonusLevelIds;
        bonusLevelIds.RemoveAll(id => !levels.Contains(id));
        if (levels.Count == 0) return NoLevel;
        if (bonusLevelIds.Count == 0)
        {
            bonusLevelIds.AddRange(levels);
            DataUtil.ShuffleList(bonusLevelIds);
        }
        if (BonusLevelStatus is { } status && status.Level != bonusLevelIds[^1]) status.Reset(bonusLevelIds[^1]);
        return bonusLevelIds[^1];
    }

    /// <summary>A win brings a bird.</summary>
    public void PassBonusLevel(int level)
    {
        if (bonusLevelIds.Remove(level)) BonusABird(RandomType());
    }

    public void BonusABird(BirdType bird)
    {
        BonusBirds.Add(bird);
        WaitingBirdIndex = BonusBirds.Count - 1;
        GameManager_N.Instance?.MarkUserDataSyncIsDirty();
    }

    public BirdType RandomType()
    {
        var left = RandomSource.Range(0, Math.Max(BirdWeight.Values.Sum(), 1));
        foreach (var (bird, weight) in BirdWeight)
        {
            left -= weight;
            if (left < 0) return bird;
        }
        return BirdType.YellowSparrow;
    }

    /// <summary>Only this bird comes from now on: for those who make the game.</summary>
    public void Cheat_ASSIGN_BIRD_TYPE(string birdType)
    {
        if (!GameManager_N.IsCheat || !Enum.TryParse<BirdType>(birdType, ignoreCase: true, out var bird)) return;
        BirdWeight.Clear();
        BirdWeight.Add(bird, 100);
    }

    /// <summary>What the player lacks of one row of looks; none when nothing is missing.</summary>
    public List<SystemAwardItem>? RandomSkin()
    {
        if (User is not { } user) return null;
        var rows = BonusSkin.Select(row => row.Split('&').Where(IsMissing).ToArray()).Where(static row => row.Length > 0).ToArray();
        return rows.Length == 0
            ? null
            : [.. rows[RandomSource.Range(0, rows.Length)].Select(static look => new SystemAwardItem(TrackGotSource.LevelEndBonus, SysteItemType.Skin, look, 1))];

        bool IsMissing(string look) => SkinConfig.Current.GetItem(look) is { } item && !user.GetSkinStatus(item.id).IsOwnSkin(item.index);
    }

    public IOrderActionType CurrOrderActionType() => IOrderActionType.BonusLevel;

    /// <summary>The island has no roof for them: whatever there is to see waits at the house.</summary>
    public bool Execute() => MapScreen.Current is { Map: MapType.House } && CheckBonusState();

    /// <summary>Invites to the birds, shows the one that has come, or exchanges them. True when there was something to see.</summary>
    public bool CheckBonusState()
    {
        if (User is not { } user || GetBonusLevel() == NoLevel) return false;
        var station = LastStation;
        if (!IsRunning)
        {
            if (station < FirstLevel) return false;
            maxLevel = station;
            user.MarkChanged();
            if (GameBonusBoxState == Entered) return false;
            GameBonusBoxState = Invited;
            PopupPanelManager.Show<GameBonusBox>();
            return true;
        }
        if (station > maxLevel) return Exchange(user);
        if (WaitingBirdIndex < 0 || WaitingBirdIndex >= BonusBirds.Count) return false;
        WaitingBirdIndex = -1;
        return BirdShow.Land(BonusBirds);
    }

    /// <summary>The way to the next extra level.</summary>
    public void Visit()
    {
        if (GameBonusBoxState == Invited) PopupPanelManager.Show<GameBonusBox>();
        else NextLevel.OfferBeside(GetBonusLevel());
    }

    public void CutsceneEnterBonus()
    {
        GameBonusBoxState = Entered;
        GameManager_N.Instance?.SaveData();
        NextLevel.OfferBeside(GetBonusLevel());
    }

    /// <summary>The present is the player's before anything flies.</summary>
    private bool Exchange(UserModel user)
    {
        BirdType[] birds = [.. BonusBirds];
        Clear();
        if (GameBonusBoxState == Entered) maxLevel = LastStation;
        if (birds.Length == 0)
        {
            user.MarkChanged();
            return false;
        }
        var awards = RandomSkin() ?? [new SystemAwardItem(TrackGotSource.LevelEndBonus, SysteItemType.Diamond, "1", BonusGoldNum)];
        user.GetAward(awards);
        GameManager_N.Instance?.SaveData();
        return BirdShow.Leave(birds, () => PopupPanelManager.Show<OpenGiftView>(new OpenGiftView.Data(awards, "RewardBox/BonusGift")));
    }
}
