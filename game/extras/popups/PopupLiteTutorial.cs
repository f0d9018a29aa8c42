/*
 * Shows one of several tips, each a picture with words, on a card with a single button. Build
 * makes all pictures at once and hides them, so after opening, SetData has to choose one by its
 * index. SetText can put other words in place of the tip's, and leaves the picture as it is.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>A card with one tip and its picture.</summary>
public sealed class PopupLiteTutorial : CardPopup
{
    /// <summary>
    /// The position is the tip's index and must match Pictures: index 2 is "tip.box" with the pink
    /// balloon. A new tip needs an entry in both lists at the same place.
    /// </summary>
    [NamesText]
    public static readonly IReadOnlyList<string> tutorialDesc =
        ["tip.match", "tip.lock", "tip.box", "tip.tile", "tip.paint", "tip.blueprints", "tip.trowel", "tip.wrenches"];

    /// <summary>What each tip is about.</summary>
    [Names<Sprite>]
    private static readonly string[] Pictures =
    [
        "board/jelly-red", "icons/lock", "popups/balloon-pink", "board/bread-1", "icons/palette", "icons/scroll", "icons/magnifier", "icons/toolbox",
    ];

    public required SceneObject[] ObjTutorailGroups { get; init; }
    public required Caption TextTutorialDesc { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLiteTutorial, Build);

    /// <summary>
    /// The index must be from 0 to 7; any other hides all pictures and then throws at the lookup of
    /// the words.
    /// </summary>
    public void SetData(int tutorialIndex)
    {
        foreach (var (i, group) in ObjTutorailGroups.Index()) group.Active = i == tutorialIndex;
        TextTutorialDesc.Key = tutorialDesc[tutorialIndex];
    }

    public void SetText(string message) => TextTutorialDesc.Label.Text = message;

    public override void Close(bool forceDestroying)
    {
        // Listeners are called with null before the base closes the popup.
        AcceptEvent?.Invoke(null);
        base.Close(forceDestroying);
    }

    private static SceneObject Build()
    {
        var popup = new PopupLiteTutorial
        {
            Card = new(),
            ObjTutorailGroups = [.. Pictures.Select(NewPicture)],
            TextTutorialDesc = new("Words", TextLook.Heading, At(0, -130, 780, 150)),
        };
        var window = new PopupWindow("PopupLiteTutorial", At(0, 0, 900, 760))
        {
            popup,
            popup.Card,
            popup.TextTutorialDesc,
            new PushButton("OK", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 46, 360, 112))
            {
                Key = "button.ok",
                Clicked = { popup.CloseInternal },
            },
        };
        foreach (var group in popup.ObjTutorailGroups)
        {
            // Hidden until SetData picks one, as all pictures share the same place.
            group.Active = false;
            window.Add(group);
        }
        return window;
    }

    private static SceneObject NewPicture([Names<Sprite>] string picture) => new Icon("Tip", picture, At(0, 90, 300, 300));
}
