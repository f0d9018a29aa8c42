using System.Threading;
using Popup;
using Velvet.App;
using Velvet.Assets;
using Velvet.Desktop.Gallery;
using Velvet.Desktop.Options;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>A start with the files of a game that is open: the player is led there, or else told of it in a window.</summary>
[GalleryPage(PageGroup.Outside, "Second start", "icons/house")]
internal sealed class SecondStart : Component
{
    private const string Name = "second-start";

    /// <summary>A program whose window is closed already ends within that time.</summary>
    private static readonly TimeSpan Ending = TimeSpan.FromSeconds(1);

    /// <summary>False when the game has only just been closed: now this start can have its folder.</summary>
    public static bool Lead(StartSettings settings, Func<bool> takeFolder)
    {
        if (!settings.IsForPlayer)
            throw new StartException($"Another program plays with the files in {Folders.PlayerData}. --data names a folder of its own for this one.");
        if (Doorbell.Ring()) return true;
        if (SpinWait.SpinUntil(takeFolder, Ending)) return false;
        World.Begin();
        // A guest writes nothing into the open game.
        var language = SavedFiles.Read<PlayerData>(PlayerData.GetFilePath())?.language ?? default;
        var guest = new GuestPlayer(level: 1);
        PlayerData.current!.language = language;
        Texts.Load();
        using (var window = Session.NewWindow(settings))
        {
            Scenes.Load(Name);
            window.Run();
        }
        guest.Leave();
        return true;
    }

    public static void Build()
    {
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(new Splash("Splash") { new SecondStart() });
    }

    protected override void OnFirstFrame()
    {
        var message = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMessage).Open<PopupMessage>()!;
        message.SetText(Texts.Of("launch.alreadyOpen"));
        message.PostAnimateHideEvent += Leave;
    }

    /// <summary>Ends the game, unless the gallery has gone on already.</summary>
    private void Leave()
    {
        if (this != null) GameManager_N.QuitGame();
    }
}
