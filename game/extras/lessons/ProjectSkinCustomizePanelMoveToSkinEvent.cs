using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Brings a look into sight where looks are chosen.</summary>
public sealed class ProjectSkinCustomizePanelMoveToSkinEvent : ProjectBaseEvent
{
    public int skinIndex;

    public override void Execute()
    {
        if (SkinCustomizePanel.Current is { IsShow: true } panel) panel.MoveToSkin(skinIndex);
    }
}
