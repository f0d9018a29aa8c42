using System;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The templates of all panels.</summary>
public static class PanelTemplates
{
    public static SceneObject? Of(PanelType type) => throw new NotImplementedException();
}
