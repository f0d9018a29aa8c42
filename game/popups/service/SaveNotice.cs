using System.Runtime.CompilerServices;
using Popup;
using Velvet.Assets;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>
/// Tells that the game cannot be saved: once with a popup, as soon as nothing else goes on, with a mark on the screen for as long as it lasts,
/// and again when the player wants to leave.
/// </summary>
internal static class SaveNotice
{
    private static SceneObject? mark;

    static SaveNotice() => World.OnReset(static () => mark = null);

    /// <summary>The first pictures of the game show no popups, and a board wants to come to rest.</summary>
    private static bool MayTell =>
        !Attention.IsElsewhere && Scenes.Active.Name != LoadSceneUtility.StartScene && World.First<LoadSceneManager>() is not { IsLoading: true }
        && IRunningLevel.Current is null or { TakesTouches: true };

    [ModuleInitializer]
    internal static void Listen()
    {
        SavedFiles.IsFailingChanged += Follow;
        GameManager_N.MayQuit = MayQuit;
    }

    /// <summary>Opens the popup, or lets the one that is open ask the same. It may lie over the end of a level, which has no other way on.</summary>
    internal static void Tell(bool isLeaving)
    {
        var popup = World.First<PopupNotSaved>()
            ?? PopupSystem.GetOpenBuilder().SetType(PopupType.PopupNotSaved).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).Open<PopupNotSaved>();
        popup?.IsLeaving = isLeaving;
    }

    private static void Follow()
    {
        if (mark != null) World.Destroy(mark);
        mark = null;
        if (!SavedFiles.IsFailing)
        {
            // A moment later, since the save that tells this is not over yet.
            if (World.First<PopupNotSaved>() is { } popup) popup.CallLater(popup.End, 0);
            return;
        }
        if (PopupSystem.Instance is not { } popups) return;
        popups.addOnTransform.Owner.Add(mark = NewMark());
        ExecuteUtility.ExecuteWithCondition(popups, static () => MayTell || !SavedFiles.IsFailing, static () => { if (SavedFiles.IsFailing) Tell(isLeaving: false); });
    }

    /// <summary>The last save may have been a while ago: one more shows whether anything would be lost.</summary>
    private static bool MayQuit()
    {
        if (PlayerFiles.SaveAgain()) return true;
        Tell(isLeaving: true);
        return false;
    }

    /// <summary>On the lower edge, where all screens leave a little room.</summary>
    private static PushButton NewMark() => new("Not saved", ButtonLook.Quiet, Pinned(Alignment.LowerCenter, 0, 4, 310, 62))
    {
        Key = "saving.title",
        Icon = "icons/disk",
        Clicked = { static () => Tell(isLeaving: false) },
        Inside = { new Jump(), new AboveBanner(), new SaveAttempts() },
    };
}
