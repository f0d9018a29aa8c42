using Dressup;
using Velvet.Ui;
using VelvetEngine;

namespace Story;

/// <summary>Paintings that fill the screen, told in captions at their foot.</summary>
public sealed class CutSceneController : StoryPlayer
{
    /// <summary>A painting without words goes on by itself.</summary>
    private const float SilentTime = 4;

    private CutSceneItemData[] items = [];
    private int currentIdx, contentIdx;

    public required SceneObject Caption { get; init; }
    public required Label Text { get; init; }

    protected override float Interval => 0.02f;

    public void Initialize(CutSceneData data)
    {
        (items, currentIdx) = (data.items, 0);
        UpdateCutScene();
    }

    protected override void Advance()
    {
        if (++contentIdx < items[currentIdx].contentId.Length) WriteLine();
        else Leave();
    }

    private void Leave()
    {
        if (++currentIdx < items.Length) Stage.Darken(UpdateCutScene);
        else End();
    }

    private void UpdateCutScene()
    {
        var item = items[currentIdx];
        Stage.Show(item.backgroundSprite);
        contentIdx = 0;
        Caption.Active = item.contentId.Length > 0;
        if (Caption.Active) WriteLine();
        else ExecuteUtility.ExecuteAfterSeconds(this, SilentTime, Leave);
    }

    private void WriteLine() => Write(Text, Line(items[currentIdx].contentId[contentIdx]), []);
}
