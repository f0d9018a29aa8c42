/*
 * Gives SocialPopup the key of the video page, its tracking names and the ytSub flag that marks
 * the coins as paid, and registers a builder that passes a new instance to the shared Build.
 */
using System.Runtime.CompilerServices;
using Popup;

namespace Velvet.Popups;

/// <summary>Leads to the game's films.</summary>
public sealed class PopupSubYoutube : SocialPopup
{
    protected override string Page => "videoChannel";
    protected override (string Source, string Event) Names => ("sub-yt", "subscribe_youtube");
    protected override bool IsKnown { get => PlayerData.current!.ytSub; set => PlayerData.current!.ytSub = value; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(
        PopupType.PopupSubYoutube, static () => Build(new PopupSubYoutube { Card = new() }, "PopupSubYoutube", "settings.videos", "icons/television", "videos.text"));
}
