using System.Collections;
using System.Collections.Generic;
using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Celebrates a won level, letter by letter, and makes the next one the player's.</summary>
public sealed partial class PopupGameComplete : PopupBase
{
    private const float Length = 2.6f;
    private const float LetterPause = 0.05f;
    private const float DropHeight = 260;

    private readonly List<Caption> letters = [];

    /// <summary>Once a popup, however often it is shown.</summary>
    private bool isCounted;

    public required RectTransform Line { get; init; }

    public override void Show()
    {
        canClose = false;
        if (!isCounted && PlayerData.current is { } player)
        {
            player.match3Data.level++;
            player.mainLevel++;
            player.match3Data.turnPlay = 0;
        }
        isCounted = true;
        AudioManager.Play_SFX(AudioClipId.LevelPass);
        StartRoutine(Play());
    }

    public override void Close(bool forceDestroying)
    {
        PreAnimateHideEvent?.Invoke();
        TerminateInternal(forceDestroying);
    }

    private IEnumerator Play()
    {
        var word = Texts.Of("level.complete");
        foreach (var letter in letters) World.Destroy(letter.Item);
        letters.Clear();
        var x = 0f;
        foreach (var rune in word.EnumerateRunes())
        {
            var letter = new Caption("Letter", TextLook.Title with { Size = 150 }, new RectTransform { Size = new(200, 220) }, rune.ToString());
            Line.Owner.Add(letter);
            var width = letter.Label.PreferredWidth;
            letter.Rect.AnchoredPosition = new(x + width / 2, DropHeight);
            x += width;
            letters.Add(letter);
        }
        var scale = float.Min(1, 980 / x);
        Line.LocalScale = new(scale, scale, 1);
        foreach (var (i, letter) in System.Linq.Enumerable.Index(letters))
        {
            letter.Rect.AnchoredPosition -= new Vector2(x / 2, 0);
            letter.Label.Color = letter.Label.Color.WithA(0);
            Tween.Fade(letter.Label, 1, 0.2f).Delay(i * LetterPause);
            Tween.MoveAnchoredY(letter.Rect, 0, 0.45f).Ease(Ease.OutBounce).Delay(i * LetterPause);
            Tween.Scale(letter.Rect, 1.2f, 0.2f).Loop(2, backAndForth: true).Delay(1 + i * LetterPause);
        }
        yield return Wait.Seconds(Length);
        canClose = true;
        CloseInternal();
    }
}
