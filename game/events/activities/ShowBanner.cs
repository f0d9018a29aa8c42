using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>What a scene on the map says: a card over the shaded map that jumps in when it is made active.</summary>
internal static class ShowBanner
{
    public static SceneObject AddTo(SceneObject stage, TextKey title, TextKey words)
    {
        var banner = new SceneObject("Banner", At(0, 390, 900, 330))
        {
            new Panel("Plate", "kit/card", new RectTransform().Fill()),
            new Ribbon("Title", Pinned(Alignment.UpperCenter, 0, 76, 760, Ribbon.Height), hasTails: true) { Key = title },
            new Caption("Words", TextLook.Heading, new RectTransform().Fill(60, 40, 60, 90)) { Key = words },
            new Jump(),
        };
        banner.Active = false;
        stage.Add(banner);
        return banner;
    }
}
