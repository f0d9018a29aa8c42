using JxCore;

namespace Velvet.HomeMap;

/// <summary>Where the look of a thing is chosen.</summary>
public sealed class SkinCustomizePanel : Component
{
    public const string UpdateEditerSkinEvent = "UpdateEditerSkin";

    /// <summary>None where nothing can be chosen.</summary>
    public static SkinCustomizePanel? Current => SingleObject.Get<SkinCustomizePanel>();

    public static void AddTo(SceneObject screen) => screen.Add(new SceneObject("Looks", new RectTransform().Fill()) { new SkinCustomizePanel() });

    public void Show(string skinId, bool allowCancel, SkinCustomizePanelEntry entry) =>
        EventManager.ExecuteEvent(UpdateEditerSkinEvent, "", SkinCustomizePanelEntry.None);
}
