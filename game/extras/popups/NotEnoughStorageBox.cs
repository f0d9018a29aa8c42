/*
 * Registers the notice about a full disk when the module loads; ResourcesDownloadBox shows it when
 * the missing assets do not fit.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Extras;

/// <summary>The disk is full.</summary>
public sealed class NotEnoughStorageBox : Notice
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<NotEnoughStorageBox>(
            "Popup/NotEnoughStorageBox",
            PopupPanelType.NotEnoughStorageBox,
            static () => Build(new NotEnoughStorageBox(), "icons/toolbox", "storage.title", "storage.text"));
}
