/*
 * Gives SocialPopup the page key, the tracking names and the fbLiked flag with which it opens a
 * page and pays its coins, and registers a builder for the popup when the module loads.
 */
using System.Runtime.CompilerServices;
using Popup;

namespace Velvet.Popups;

/// <summary>Leads to the game's page in a social network.</summary>
public sealed class PopupLikeFb : SocialPopup
{
    protected override string Page => "socialPage";
    protected override (string Source, string Event) Names => ("like-fb", "like_fanpage");
    protected override bool IsKnown { get => PlayerData.current!.fbLiked; set => PlayerData.current!.fbLiked = value; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(
        PopupType.PopupLikeFb, static () => Build(new PopupLikeFb { Card = new() }, "PopupLikeFb", "settings.like", "icons/thumbs-up", "like.text"));
}
