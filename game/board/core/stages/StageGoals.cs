namespace Velvet.BoardCore;

/// <summary>Works out goals that follow from the board: how much bread there is, how many cells jam can reach.</summary>
public static class StageGoals
{
    /// <summary>Goals that are reached by panels of a type, which show how much of them is left.</summary>
    public static readonly IReadOnlyDictionary<MissionKind, PanelType> Panels = new Dictionary<MissionKind, PanelType>
    {
        [MissionKind.Bread] = PanelType.Bread_Block,
        [MissionKind.LollyCage] = PanelType.Lolly_Cage,
        [MissionKind.IceCage] = PanelType.Ice_Cage,
        [MissionKind.Cracker] = PanelType.Cracker,
        [MissionKind.S_Tree] = PanelType.S_Tree,
        [MissionKind.IceCream] = PanelType.IceCream_Block,
        [MissionKind.Wafer] = PanelType.Wafer_floor,
    };

    private static readonly Dictionary<MissionKind, Func<Stage, int>> OrderedPanels = new()
    {
        [MissionKind.Bread] = static stage => CheckPanelCnt(stage, PanelType.Bread_Block),
        [MissionKind.LollyCage] = static stage => CheckPanelCnt(stage, PanelType.Lolly_Cage),
        [MissionKind.IceCage] = static stage => CheckPanelCnt(stage, PanelType.Ice_Cage),
        [MissionKind.Cracker] = static stage => CheckPanelCnt_NotDef(stage, PanelType.Cracker),
        [MissionKind.Bottle] = static stage => CheckPanelCnt(stage, PanelType.Bottle_Cage),
        [MissionKind.S_Tree] = static stage => CheckPanelCnt(stage, PanelType.S_Tree),
    };

    /// <summary>Writes the counts into the stage's own goals. Hidden steles become a goal by themselves.</summary>
    public static void Count(Stage stage)
    {
        var steles = CountSteles(stage);
        if (steles > 0 && stage.missionInfo.All(static goal => goal.type != MissionType.Stele))
            stage.missionInfo.Insert(0, new() { type = MissionType.Stele, kind = MissionKind.Stele, count = steles });

        foreach (var goal in stage.missionInfo)
        {
            if (CountOf(stage, goal) is { } count) goal.count = count;
            goal.Defence = UsualDefence(stage, goal.kind);
        }
    }

    /// <summary>The same while a stage is edited: the goal of its steles comes and goes with them.</summary>
    public static void CountAnew(Stage stage)
    {
        var steles = CountSteles(stage);
        if (steles == 0) stage.missionInfo.RemoveAll(static goal => goal.type == MissionType.Stele);
        foreach (var goal in stage.missionInfo.Where(static goal => goal.type == MissionType.Stele)) goal.count = steles;
        Count(stage);
    }

    /// <summary>What is wrong with the goals of a stage whose goals are counted.</summary>
    public static IEnumerable<string> FaultsOf(Stage stage) =>
        stage.missionInfo.Where(static goal => goal.count < 1).Select(static goal => $"there is nothing to do for the goal {goal.kind}");

    /// <summary>How a kind of goal is judged.</summary>
    public static MissionType TypeOf(MissionKind kind) => kind switch
    {
        >= MissionKind.Line and <= MissionKind.TimeBomb => MissionType.OrderS,
        >= MissionKind.StrawberryCake and <= MissionKind.Hamburger => MissionType.Food,
        MissionKind.Wafer => MissionType.Wafer,
        MissionKind.Bear => MissionType.Bear,
        MissionKind.IceCream => MissionType.IceCream,
        MissionKind.Jam => MissionType.Jam,
        MissionKind.Stele => MissionType.Stele,
        MissionKind.Score => MissionType.Score,
        _ => MissionType.OrderN,
    };

    /// <summary>Whether a stage counts goals of a type.</summary>
    public static bool AreOn(Stage stage, MissionType type) => type switch
    {
        MissionType.OrderN => stage.isOrderNMission,
        MissionType.OrderS => stage.isOrderSMission,
        MissionType.Wafer => stage.isWaferMission,
        MissionType.Food => stage.isFoodMission,
        MissionType.Bear => stage.isBearMission,
        MissionType.IceCream => stage.isIceCreamMission,
        MissionType.Jam => stage.isJamMission,
        _ => true,
    };

    public static int CheckPanelCnt(Stage stage, PanelType type) => Entries(stage, type).Sum(static panel => Math.Max(0, panel.defence));
    public static int CheckPanelCnt_NotDef(Stage stage, PanelType type) => Entries(stage, type).Count();
    public static int CheckItemCnt(Stage stage, ItemType type) => stage.items.Count(item => item == type);

    /// <summary>How many cells can still be covered with jam.</summary>
    public static int CheckNotJamBoard(Stage stage) =>
        stage.panels.Count(static cell => cell.listinfo.Count > 0 && cell.listinfo.All(static panel => LetsJamIn(panel.paneltype)));

    /// <summary>Whether the board tells how much there is to do for a goal.</summary>
    public static bool IsCounted(Stage stage, MissionInfo goal) => goal.type == MissionType.Stele || CountOf(stage, goal) is not null;

    /// <summary>None for a goal that keeps what the stage says.</summary>
    private static int? CountOf(Stage stage, MissionInfo goal) => goal.type switch
    {
        MissionType.OrderN when stage.isOrderNMission => OrderedPanels.GetValueOrDefault(goal.kind)?.Invoke(stage),
        MissionType.OrderS when stage.isOrderSMission && goal.kind == MissionKind.TimeBomb => CheckItemCnt(stage, ItemType.TimeBomb),
        MissionType.Wafer when stage.isWaferMission => CheckPanelCnt(stage, PanelType.Wafer_floor),
        MissionType.IceCream when stage.isIceCreamMission => CheckPanelCnt(stage, PanelType.IceCream_Block),
        MissionType.Jam when stage.isJamMission => CheckNotJamBoard(stage),
        _ => null,
    };

    /// <summary>The <see cref="PanelData.defence"/> of most panels of a goal; 0 for crackers in several colours.</summary>
    private static int UsualDefence(Stage stage, MissionKind kind)
    {
        if (!Panels.TryGetValue(kind, out var type)) return 0;
        var looks = Entries(stage, type).CountBy(static panel => panel.defence).OrderBy(static look => (look.Value, look.Key)).ToList();
        return looks.Count == 0 || looks.Count > 1 && type == PanelType.Cracker ? 0 : looks[^1].Key;
    }

    private static int CountSteles(Stage stage) =>
        stage.panels.Select(static (cell, index) => cell.listinfo.Count(panel => panel.paneltype == PanelType.Stele && panel.value == index)).Sum();

    private static IEnumerable<PanelData> Entries(Stage stage, PanelType type) =>
        stage.panels.SelectMany(static cell => cell.listinfo).Where(panel => panel.paneltype == type);

    private static bool LetsJamIn(PanelType type)
    {
        if (type is PanelType.Default_Empty or PanelType.Jam) return false;
        if (PanelManager.GetPanelInfo(type) is { } panel) return panel.PanelDestroy || panel is { ItemExist: true, TogetherMission: true };
        Log.Warning($"No template for the panel {type}");
        return true;
    }
}
