using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Ends the choice of a look.</summary>
public sealed class ProjectSkinCustomizePanelCloseEvent : ProjectBaseEvent
{
    public override void Execute() => SkinCustomizePanel.Current?.Hide();
}
