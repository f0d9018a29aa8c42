using Popup;

namespace Velvet.Extras;

/// <summary>Asks once more, with what is left to collect, before a level is given up.</summary>
public sealed partial class PopupGameGiveup : LeavingPopup
{
    /// <summary>The level goes on.</summary>
    public void PressConfirm() => CloseInternal();

    public void PressClose() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();
}
