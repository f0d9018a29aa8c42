using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>What may lie together on a cell.</summary>
public sealed partial class EBoard
{
    /// <summary>A piece may lie on this panel.</summary>
    public static bool CheckPossbleItem(PanelComp? _comp) => _comp is null || PanelManager.GetPanelInfo(_comp.m_PanelType) is not { ItemExist: false };

    /// <summary>A floor that is a goal may lie below this panel, as it may wherever pieces match.</summary>
    public static bool CheckPossbleTogetherMission(PanelComp? _comp) => CheckPossbleItem(_comp);

    public bool CheckPossbleItem() => layers.Any(static panel => panel is not null) && layers.All(CheckPossbleItem);
    public bool CheckBoardMission() => layers.Any(static panel => panel is not null) && layers.All(CheckPossbleTogetherMission);

    /// <summary>Whether two cells lie side by side, or one above the other.</summary>
    public static bool IsArroundBoard(int c_index, int o_index) => DistanceOf(c_index, o_index) is (1, 0) or (0, 1);

    /// <summary>On which side another cell lies; in a slanting line its column counts.</summary>
    public static ConveyerBeltDir GeDirOtherBoard(int c_index, int o_index)
    {
        var (x, ox) = (c_index % MatchDefine.MaxX, o_index % MatchDefine.MaxX);
        if (ox != x) return ox < x ? ConveyerBeltDir.Left : ConveyerBeltDir.Right;
        return o_index < c_index ? ConveyerBeltDir.Top : ConveyerBeltDir.Bottom;
    }

    public static (int Columns, int Rows) DistanceOf(int c_index, int o_index) =>
        (Math.Abs(c_index % MatchDefine.MaxX - o_index % MatchDefine.MaxX), Math.Abs(c_index / MatchDefine.MaxX - o_index / MatchDefine.MaxX));
}
