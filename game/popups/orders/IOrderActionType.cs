namespace Velvet.Popups;

/// <summary>What greets the player on the map, the most urgent first.</summary>
public enum IOrderActionType
{
    Start = -1,
    UserData,
    Purchase,
    FacebookConnectAward,
    VersionUpdateMail,
    TaskUpdatePanel,
    UnlockProp,
    DeepLinkAward,
    EvaluationBox,
    BonusLevel,
    Activity,
    Promotion,
    BuildingCutscne,
    DailyBonus,
    End,
}
