using Dressup;
using Velvet.People;

namespace Story;

/// <summary>Paintings that fill the screen, told in captions at their foot.</summary>
public sealed partial class CutSceneController : StoryPlayer
{
    /// <summary>A painting without words goes on by itself.</summary>
    private const float SilentTime = 4;
    private const float CaptionFade = 0.3f;

    private CutSceneItemView[] items = [];
    private int currentIdx;
    private bool configC1, hasTeller = true;

    public required SceneObject Caption { get; init; }
    public required FadeGroup textMask { get; init; }
    public required StoryLines contentText { get; init; }

    /// <summary>The picture of who tells, with her face in it.</summary>
    public required SceneObject subImg { get; init; }
    public required StoryPerson Teller { get; init; }
    public required Ribbon subText { get; init; }

    /// <param name="data">The paintings, in their order.</param>
    /// <param name="configC1">They come to life as <see cref="listCf1"/> says.</param>
    public void Initialize(CutSceneView data, bool configC1)
    {
        (items, this.configC1, currentIdx) = (data.items, configC1, 0);
        Teller.Figure.Wear(Stage.WornBy("nerys"));
        if (items.Length > 0) UpdateCutScene(items[0]);
        else End();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        if (!contentText.CanTap || Clock.Now < heldUntil) return;
        contentText.CanTap = false;
        if (contentText.IsAppendingCharacter) contentText.Finish();
        else HideCurrentCutScene();
    }

    protected override void Leave() => effectCF?.Active = false;

    private void HideCurrentCutScene()
    {
        contentText.directObj.Item.Active = false;
        if (++currentIdx < items.Length) Stage.Darken(() => UpdateCutScene(items[currentIdx]));
        else End();
    }

    private void UpdateCutScene(CutSceneItemView item)
    {
        Leave();
        staged = configC1 ? listCf1.Find(entry => entry.id == item.backgroundSprite?.Path) : null;
        var light = Stage.Show(item.backgroundSprite);
        if (currentIdx + 1 < items.Length) StoryPicture.Prepare(items[currentIdx + 1].backgroundSprite);
        ShowTeller(item.nameChar);
        Caption.Active = item.content.Length > 0;
        Tween.KillOf(textMask);
        textMask.Alpha = 0;
        contentText.Clear();
        var comesToLife = currentIdx > 0 || Caption.Active;
        if (comesToLife) PrepareStaging();
        light.Then(() =>
        {
            if (comesToLife) ConfigChapter1();
            if (Caption.Active) Tell(item);
            else ExecuteUtility.ExecuteAfterSeconds(this, SilentTime, HideCurrentCutScene);
        });
    }

    private void Tell(CutSceneItemView item)
    {
        Tween.Fade(textMask, 1, CaptionFade).Delay(CaptionDelay);
        contentText.Write([.. item.content.Select(StoryAssets.Text)], CaptionDelay + CaptionFade);
    }

    /// <summary>Nerys is shown with her face, Ostrel with the name alone. Once anybody else tells, or nobody, no face comes back in this story.</summary>
    private void ShowTeller(CharacterName teller)
    {
        hasTeller &= teller is CharacterName.Nerys or CharacterName.Ostrel;
        subImg.Active = hasTeller && teller is CharacterName.Nerys;
        subText.Label.Text = teller is CharacterName.None ? "" : StoryAssets.Text(teller.ToString());
        subText.Item.Active = subText.Label.Text.Length > 0;
    }
}
