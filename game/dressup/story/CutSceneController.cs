using Dressup;
using Velvet.People;

namespace Story;

/// <summary>Paintings that fill the screen, told in captions at their foot.</summary>
public sealed class CutSceneController : StoryPlayer
{
    /// <summary>A painting without words goes on by itself.</summary>
    private const float SilentTime = 4;
    private const float CaptionFade = 0.3f;

    private CutSceneItemData[] items = [];
    private Staging staging = Staging.Of("");
    private int currentIdx;

    public required SceneObject Caption { get; init; }
    public required FadeGroup CaptionGroup { get; init; }

    /// <summary>The picture of who tells. Once it is hidden, it stays so until the end of the step.</summary>
    public required SceneObject Badge { get; init; }

    /// <summary>The face of her who tells.</summary>
    public required StoryPerson Teller { get; init; }
    public required Ribbon NamePlate { get; init; }

    protected override float Interval => 0.02f;

    public void Initialize(CutSceneData data, IReadOnlyList<string> look)
    {
        (items, currentIdx) = (data.items, 0);
        Badge.Active = true;
        Teller.Figure.Wear(look);
        UpdateCutScene();
    }

    protected override void Advance()
    {
        if (++currentIdx < items.Length) Stage.Darken(UpdateCutScene, staging.IsCut ? 0 : StoryStage.FadeTime);
        else End();
    }

    private void UpdateCutScene()
    {
        var item = items[currentIdx];
        staging = Staging.Of(item.backgroundSprite);
        Stage.Show(item.backgroundSprite, staging.IsCut);
        if (currentIdx + 1 < items.Length) StoryPicture.Prepare(items[currentIdx + 1].backgroundSprite);
        HoldTouches(staging.Begin(Stage.Picture));
        NamePlate.Label.Text = Line(item.nameChar.ToString());
        if (item.nameChar is CharacterName.Velmira or CharacterName.None) Badge.Active = false;
        Caption.Active = item.contentId.Length > 0;
        CaptionGroup.Alpha = 0;
        Tween.KillOf(CaptionGroup);
        Tween.Fade(CaptionGroup, 1, CaptionFade).Delay(staging.CaptionDelay);
        if (Caption.Active) Write([.. item.contentId.Select(Line)], [], staging.CaptionDelay);
        else ExecuteUtility.ExecuteAfterSeconds(this, SilentTime, Advance);
    }
}
