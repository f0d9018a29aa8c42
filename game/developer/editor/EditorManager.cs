using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>
/// The level editor: it holds the stage that is edited and its cells, and what the designer has chosen. Its screen shows whatever stands here
/// and looks again when <see cref="Version"/> has changed.
/// </summary>
public sealed partial class EditorManager : Component
{
    public const string SceneName = "EditorMode";

    static EditorManager() => World.OnReset(static () =>
    {
        (Instance, place) = (null!, FirstPlace);
        Drafts.Clear();
    });

    public static EditorManager Instance { get; private set; } = null!;

    /// <summary>The stage that is edited.</summary>
    [Fresh] public Stage CSD { get; private set; } = new();

    /// <summary>In the order of their indices.</summary>
    [Fresh] public List<EBoard> m_ListEBoard { get; } = [];

    /// <summary>The entry of the palette that is painted.</summary>
    [Fresh] public Comp SelectComp { get; private set; } = CompManager.AnyJelly;

    [Fresh] public EditorTool Tool { get; private set; }

    /// <summary>Paints the same on the other side, left and right or above and below.</summary>
    [Fresh] public bool MirrorsColumns { get; private set; }
    [Fresh] public bool MirrorsRows { get; private set; }

    [Fresh] public HashSet<EditorLayer> HiddenLayers { get; } = [];

    /// <summary>Grows with every change of what the screen shows.</summary>
    [Fresh] public int Version { get; private set; }

    /// <summary>The left Control key is held.</summary>
    public bool isControl => Pointer.IsHeld(Key.LeftControl);

    public EBoard? GetEBoard(int index) => index is >= 0 and < MatchDefine.Cells ? m_ListEBoard[index] : null;

    /// <summary>An entry of the palette, which the brush takes up.</summary>
    public void Choose(Comp comp)
    {
        SelectComp = comp;
        // What is painted has to be seen.
        HiddenLayers.Remove(LayerOf(comp));
        if (Tool is EditorTool.Eraser or EditorTool.Pick) Tool = EditorTool.Brush;
        Version++;
    }

    public void Choose(EditorTool tool)
    {
        Tool = tool;
        Version++;
    }

    public void SwitchMirror(bool rows)
    {
        if (rows) MirrorsRows = !MirrorsRows;
        else MirrorsColumns = !MirrorsColumns;
        Version++;
    }

    /// <summary>
    /// Ways are shown only while they are painted or the stage has ways of its own. Pieces and cages are hidden while a belt is drawn below them.
    /// </summary>
    public bool IsHidden(EditorLayer layer) => HiddenLayers.Contains(layer) || layer switch
    {
        EditorLayer.Ways => SelectComp is not DropComp && !CSD.isUseGravity,
        EditorLayer.Pieces or EditorLayer.Cages => PaintsBelt,
        _ => false,
    };

    /// <summary>Hides a layer or shows it again; alone, all others go instead.</summary>
    public void SwitchLayer(EditorLayer layer, bool alone)
    {
        if (alone)
        {
            var others = Enum.GetValues<EditorLayer>().Where(other => other != layer).ToArray();
            var areHidden = others.All(HiddenLayers.Contains);
            HiddenLayers.Clear();
            if (!areHidden) HiddenLayers.UnionWith(others);
        }
        else if (!HiddenLayers.Remove(layer)) HiddenLayers.Add(layer);
        Version++;
    }

    public static EditorLayer LayerOf(Comp comp) => comp switch
    {
        ItemComp => EditorLayer.Pieces,
        DropComp => EditorLayer.Ways,
        PanelComp panel => panel.m_PanelSort switch
        {
            PanelSort.Default => EditorLayer.Cells,
            PanelSort.Bottom => EditorLayer.Steles,
            PanelSort.Floor => EditorLayer.Floors,
            PanelSort.Under => EditorLayer.Blocks,
            PanelSort.Upper => EditorLayer.Cages,
            _ => EditorLayer.Gates,
        },
        _ => EditorLayer.Focus,
    };

    protected override void OnCreate()
    {
        Instance = this;
        CreateCells();
        LoadStage();
    }

    private void CreateCells()
    {
        for (var i = 0; i < MatchDefine.Cells; i++) m_ListEBoard.Add(new() { Edit_Mgr = this, INDEX = i });
    }
}
