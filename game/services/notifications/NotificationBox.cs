/*
 * Shows a short text over the game and closes itself. Build hands the label, portrait and ribbon
 * to the panel, and the data given at showing decides what they hold: a string is taken as a text
 * key, a Neighbour brings a face, a name and a greeting.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>Says something in passing: <c>PopupPanelManager.Show&lt;NotificationBox&gt;("a.key")</c>. A neighbour says what every visitor hears at their door.</summary>
public sealed class NotificationBox : PopupPanel
{
    private const float Stay = 1.6f;

    public required Label messageText { get; init; }
    public required Image Face { get; init; }
    public required Ribbon NamePlate { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<NotificationBox>("Popup/NotificationBox", PopupPanelType.NotificationBox, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var speaker = Info.data as Neighbour;
        // Goes up to the parent so that the round frame vanishes with the portrait. Both outcomes
        // are set, so nothing stays visible from an earlier neighbour.
        Face.Transform.Parent!.Owner.Active = NamePlate.Item.Active = speaker is not null;
        if (speaker is not null) Greet(speaker);
        // Data that is neither a string nor a Neighbour leaves the label as it was.
        if (Info.data is string key) messageText.Show(key);
        // Counted from the start of the show effect, so the effect uses up part of the 1.6
        // seconds.
        CallLater(() => Close(), Stay);
    }

    private void Greet(Neighbour speaker)
    {
        Face.Sprite = Resources.Picture(speaker.Picture);
        NamePlate.Label.Text = speaker.Name;
        messageText.Show($"neighbour.{speaker.Id}.door");
    }

    private static SceneObject Build()
    {
        var text = new Caption("Text", TextLook.Heading, new RectTransform().Fill(50, 24, 50, 24));
        var face = new Image { Sprite = Resources.Picture("neighbours/mila"), KeepsAspect = true, TakesTouches = false };
        var name = new Ribbon("Name", Pinned(Alignment.UpperCenter, 0, 84, 400, 122));
        return new Panel("NotificationBox", "kit/card", At(0, 120, 860, 240))
        {
            new NotificationBox { messageText = text.Label, Face = face, NamePlate = name },
            text,
            new Panel("Head", "kit/round-cream", Pinned(Alignment.UpperCenter, 0, 316, 240, 240))
            {
                new Mask(),
                new SceneObject("Face", new RectTransform().Fill(8, 16, 8, 0)) { face },
            },
            name,
        };
    }
}
