using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Titles and words in every language of the game. A touched one becomes the game's language while the page is open.</summary>
[GalleryPage(PageGroup.Content, "Languages", "icons/globe")]
internal static class LanguagesPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var list = new ScrollList("Languages", new RectTransform().Fill(36, 24, 30, 96), spacing: 16);
        foreach (var (code, name, sample) in Languages.All)
        {
            var row = new Panel(name, "kit/row", At(0, 0, 870, 170))
            {
                new Caption("Name", TextLook.Number with { Size = 50 }, Pinned(Alignment.MiddleLeft, 24, 0, 250, 130), name),
                new Caption("Sample", TextLook.Words with { Size = 36 }, Pinned(Alignment.MiddleRight, -26, 0, 550, 150), sample, code == "ar" ? Alignment.MiddleRight : Alignment.MiddleLeft) { Label = { IsRich = true } },
            };
            row.Add(new Button
            {
                Clicked =
                {
                    () =>
                    {
                        Fonts.Language = code;
                        stage.Say($"{name} ({code})");
                    },
                },
            });
            row.Add(new TouchFeel { Sound = "select" });
            list.Add(row);
        }
        return new SceneObject("Languages", new RectTransform().Fill()) { new RestoresLanguage(), new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 130)) { list } };
    }

    private sealed class RestoresLanguage : Component
    {
        protected override void OnDestroyed() => Fonts.Language = "en";
    }
}
