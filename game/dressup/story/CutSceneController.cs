using System.Collections.Generic;
using System.Linq;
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
    private int currentIdx;

    public required SceneObject Caption { get; init; }

    /// <summary>The face of her who tells.</summary>
    public required StoryPerson Teller { get; init; }
    public required Ribbon NamePlate { get; init; }

    protected override float Interval => 0.02f;

    public void Initialize(CutSceneData data, IReadOnlyList<string> look)
    {
        (items, currentIdx) = (data.items, 0);
        Teller.Figure.Wear(look);
        UpdateCutScene();
    }

    protected override void Advance()
    {
        if (++currentIdx < items.Length) Stage.Darken(UpdateCutScene);
        else End();
    }

    private void UpdateCutScene()
    {
        var item = items[currentIdx];
        var staging = Staging.Of(item.backgroundSprite);
        Stage.Show(item.backgroundSprite, atOnce: staging.State is ConfigState.fast_scene);
        HoldTouches(staging.Begin(Stage.Picture));
        NamePlate.Label.Text = Line(item.nameChar.ToString());
        Caption.Active = item.contentId.Length > 0;
        if (Caption.Active) Write([.. item.contentId.Select(Line)], [], staging.CaptionDelay);
        else ExecuteUtility.ExecuteAfterSeconds(this, SilentTime, Advance);
    }
}
