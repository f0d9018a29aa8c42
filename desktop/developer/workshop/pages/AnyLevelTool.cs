/*
 * Lets the user type a number and opens that level of chips. LevelInputField reads the same text
 * field that the page shows and gives a level or null; Play opens the level, or says the permitted
 * range at the foot of the page. Both buttons share Play and differ just in showsAll.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Any level of chips, by its number.</summary>
internal static class AnyLevelTool
{
    /// <summary>
    /// Four digits allow up to 9999, so the field itself doesn't keep to the number of levels.
    /// </summary>
    private const int MostDigits = 4;

    public static SceneObject Build(GalleryStage stage)
    {
        var field = new TextField("Number", At(0, 120, 400, 130), maxLength: MostDigits);
        field.Field.Text = "1";
        var typed = new LevelInputField { levelText = field.Field };
        return new("Any level", new RectTransform().Fill())
        {
            typed,
            new Icon("Rocket", "icons/rocket", At(0, 440, 380, 380)),
            field,
            new Caption("Range", TextLook.Words, At(0, 10, 600, 70)) { Key = ("workshop.card.any.about", Match3GameMainTest.LevelCount) },
            new PushButton("Play", ButtonLook.Large(Tint.Green), At(0, -180, 520, 170)) { Key = "button.play", Clicked = { () => Play(showsAll: false) } },
            new PushButton("Show all", ButtonLook.Large(Tint.Purple), At(0, -400, 520, 150)) { Key = "workshop.any.all", Clicked = { () => Play(showsAll: true) } },
        };

        void Play(bool showsAll)
        {
            // Null leaves the page open for another try.
            if (typed.LoadLevel() is { } level) Match3GameMainTest.Open(level, showsAll, Workshop.Open);
            else stage.Say($"1 - {Match3GameMainTest.LevelCount}");
        }
    }
}
