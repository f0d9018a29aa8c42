namespace Velvet.BoardCore;

/// <summary>What the goals are called in the table of their pictures.</summary>
public sealed partial class GoalItem
{
    /// <summary>For points, which have no picture there.</summary>
    [Names<Sprite>] private const string Points = "icons/shining-star";

    private static readonly Dictionary<MissionKind, string> IconNames = new()
    {
        [MissionKind.Red] = "N1_jp",
        [MissionKind.Yellow] = "N3_jp",
        [MissionKind.Green] = "N4_jp",
        [MissionKind.Blue] = "N5_jp",
        [MissionKind.Purple] = "N6_jp",
        [MissionKind.Orange] = "N2_jp",
        [MissionKind.Donut] = "item_donut",
        [MissionKind.Spiral] = "item_spiral",
        [MissionKind.Bread] = "panel_bread_01",
        [MissionKind.LollyCage] = "panel_lolly_cage_01",
        [MissionKind.IceCage] = "panel_ice_cage_01",
        [MissionKind.Cracker] = "panel_cracker_rnd",
        [MissionKind.Bottle] = "panel_bottle_01",
        [MissionKind.S_Tree] = "panel_s_tree_03",
        [MissionKind.Line] = "Mission_L",
        [MissionKind.Line_Line] = "Mission_LL",
        [MissionKind.Cross] = "Mission_C",
        [MissionKind.Cross_Line] = "Mission_LC",
        [MissionKind.Cross_Cross] = "Mission_CC",
        [MissionKind.Bomb] = "Mission_B",
        [MissionKind.Bomb_Line] = "Mission_LB",
        [MissionKind.Bomb_Cross] = "Mission_BC",
        [MissionKind.Bomb_Bomb] = "Mission_BB",
        [MissionKind.Rainbow] = "item_rainbow",
        [MissionKind.Rainbow_Line] = "Mission_LR",
        [MissionKind.Rainbow_Cross] = "Mission_CR",
        [MissionKind.Rainbow_Bomb] = "Mission_BR",
        [MissionKind.Rainbow_Rainbow] = "Mission_RR",
        [MissionKind.TimeBomb] = "Mission_TimeBomb",
        [MissionKind.Wafer] = "panel_wafer_01",
        [MissionKind.StrawberryCake] = "Food_01",
        [MissionKind.ChocolatePiece] = "Food_02",
        [MissionKind.MintCake] = "Food_03",
        [MissionKind.Parfait] = "Food_04",
        [MissionKind.WhiteCake] = "Food_05",
        [MissionKind.Hamburger] = "Food_06",
        [MissionKind.Bear] = "Mission_Bear",
        [MissionKind.IceCream] = "panel_icecream_01",
        [MissionKind.Jam] = "panel_jam",
        [MissionKind.Stele] = "panel_Stele",
    };

    /// <summary>Empty for what is no goal.</summary>
    public static string GetMissionSpriteName(MissionKind kind) => IconNames.GetValueOrDefault(kind, "");

    /// <summary>The path of the picture, in the pieces that the player has chosen.</summary>
    public static string PictureOf(MissionKind kind) => PictureOf(GetMissionSpriteName(kind));

    /// <summary>What wears down or has a colour looks as it lies on the board: the table has a picture for each number of hits.</summary>
    public static string PictureOf(MissionInfo goal) =>
        CollectIconTable.Instance?.GetSprite($"{GetMissionSpriteName(goal.kind)}-{goal.Defence}")?.Path ?? PictureOf(goal.kind);

    public static string PictureOf(SteleType stele) => PictureOf($"{GetMissionSpriteName(MissionKind.Stele)}_0{(int)stele}");

    private static string PictureOf(string name) => CollectIconTable.Instance?.GetSprite(name)?.Path ?? Points;
}
