/*
 * Builds the popup in which gems fly into the pig, and registers it when the module loads. Build
 * makes the popup with its parts and then arranges them in a root that fills the screen. Three
 * empty objects, Source, Target and Control, only mark the start, end and bend of the flight,
 * which Fly reads from them.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupPiggyBankCollect
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupPiggyBankCollect, Build);

    private static SceneObject Build()
    {
        var count = new Caption("Count", new TextLook(true, 84, Color.White) { Lip = 6, LipColor = Tint.Purple.Lip() }, new RectTransform().Fill(left: 60));
        // The flying gems and the source lie at -110, 620. That is where the bonus shows its own
        // gem, at 70 - 180 = -110, so the gems seem to come out of it.
        var popup = new PopupPiggyBankCollect
        {
            Group = new(),
            gemText = new(),
            bonusText = new("Bonus", new TextLook(true, 110, Color.White) { Lip = 7, LipColor = Tint.Blue.Lip() }, At(70, 620, 340, 130))
            {
                new Icon("Gem", "icons/gem", At(-180, 0, 130, 130)),
            },
            pigImage = new("Pig", "daily/pig-fed", At(0, -60, 720, 640)),
            fullMessageText = new("Words", TextLook.WhiteWords with { Size = 56 }, At(0, -640, 960, 90)),
            collectGemTransforms =
            [
                .. Enumerable.Range(0, Gems).Select(static _ => new Icon("Gem", "icons/gem", At(-110, 620, 130, 130))
                {
                    new FallingBody { Mass = 3, GravityScale = 1.6f },
                }),
            ],
            sourceTransform = At(-110, 620, 0, 0),
            targetTransform = At(0, 170, 0, 0),
            controlTransform = At(-420, 560, 0, 0),
        };
        // The counting number is made without an object; it gets the caption's here.
        count.Add(popup.gemText);
        // It fills the root just as the root fills its parent, so positions read from the three
        // marks hold for the gems too. An inset here would shift the whole flight.
        var flying = new SceneObject("Flying", new RectTransform().Fill());
        foreach (var gem in popup.collectGemTransforms) flying.Add(gem);
        return new("PopupPiggyBankCollect", new RectTransform().Fill())
        {
            popup,
            popup.Group,
            new Aura("Light", 0, -40, size: 1.1f),
            new Icon("Stand", "stage/podium", At(0, -360, 900, 300)),
            popup.bonusText,
            flying,
            popup.pigImage,
            new Panel("Gems", "kit/pill", At(0, -520, 340, 108)) { new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, -20, 0, 124, 124)), count },
            popup.fullMessageText,
            new SceneObject("Source", popup.sourceTransform),
            new SceneObject("Target", popup.targetTransform),
            new SceneObject("Control", popup.controlTransform),
        };
    }
}
