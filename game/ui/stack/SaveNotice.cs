using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Popup;

/// <summary>Tells the player that the game cannot be saved.</summary>
internal static class SaveNotice
{
    [ModuleInitializer]
    internal static void Listen() => SavedFiles.NotSaved += static () => PopupUtility.OpenPopupLiteMessage(Texts.Of("toast.notSaved"));
}
