namespace Velvet.BoardCore;

/// <summary>The template of a kind of panel.</summary>
public sealed record PanelObj(PanelType m_PanelType, SceneObject m_PanelObj);
