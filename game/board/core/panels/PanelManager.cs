namespace Velvet.BoardCore;

/// <summary>Makes panels from the templates of its scene.</summary>
public sealed class PanelManager : Component
{
    public static PanelManager Instance { get; private set; } = null!;

    public List<PanelObj> List_Panel { get; init; } = [];

    /// <summary>None, and a line in the log, for a type without a template.</summary>
    public SceneObject? CreatePanel(PanelType type, Transform parentBoard)
    {
        if (List_Panel.Find(panel => panel.m_PanelType == type) is { } panel) return ObjectPool.Instance.GetObject(panel.m_PanelObj, parentBoard);
        Log.Error($"No template for the panel {type}");
        return null;
    }

    /// <summary>What a type allows, without a panel of it.</summary>
    public static Panel? GetPanelInfo(PanelType type) => PanelTemplates.Of(type)?.Get<Panel>();

    protected override void OnCreate() => Instance = this;

    protected override void ForgetPictures() => List_Panel.Clear();
}
