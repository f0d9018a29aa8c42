using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Popup;
using Velvet.People;

namespace Velvet.Activities;

/// <summary>The room, its broken things one after another, and the heroine, who thinks about each of them.</summary>
public sealed partial class FixingController : Component
{
    private const int BonusCoinCount = 300;
    private const float StartScale = 1.3f, ZoomDelay = 0.75f, ZoomTime = 1;
    private const float MusicFade = 0.5f, JingleTime = 2, ButtonTime = 0.35f, WalkTime = 0.5f, ThoughtTime = 1, WinDelay = 1, LiftTime = 0.4f;

    /// <summary>Between the broken thing and the choice below it.</summary>
    private const float Air = 40;

    /// <summary>
    /// From the middle of the room to her places, and to where she is not seen. Broken things on the right begin near the middle, so on the left she stands
    /// farther from it.
    /// </summary>
    private const float BesideRight = 225, BesideLeft = -365, Away = 1100;

    /// <summary>From her middle to what she thinks.</summary>
    private const float ThoughtDistance = 111;

    /// <summary>Seconds from one thing that falls back into its place to the next.</summary>
    private const float FallInterval = 0.1f;

    private readonly List<SceneObject> listButton = [];
    private FixingLevel? template, level;

    /// <summary>One more than the number of the button that was pressed last.</summary>
    private int index;

    /// <summary>She stands beside what is broken: 1 to the right, -1 to the left.</summary>
    private int side = 1;

    public required SelectionUI selection { get; init; }

    /// <summary>Celebrates what has been fixed.</summary>
    public required DesignItemEffectController itemEffectHandler { get; init; }

    /// <summary>Lies over the room while there is something to choose.</summary>
    public required SceneObject blackMask { get; init; }

    /// <summary>All of the room, with what lies over it.</summary>
    public required RectTransform View { get; init; }
    public required RectTransform Room { get; init; }

    /// <summary>The broken thing stands here, in front of the mask, while there is something to choose.</summary>
    public required RectTransform Light { get; init; }
    public required RectTransform Buttons { get; init; }
    public required Heroine character { get; init; }
    public required Icon cloudEmoji { get; init; }
    public required Icon iconEmoji { get; init; }

    public void Init(FixingLevel? levelTemplate)
    {
        if (levelTemplate is null) return;
        template = levelTemplate;
        SetUp();
        Room.LocalScale = new(StartScale, StartScale, 1);
        Tween.Scale(Room, 1, ZoomTime).Ease(Ease.OutBack).Delay(ZoomDelay).Then(() => ShowButton(0, ZoomDelay));
    }

    /// <summary>The room stays, and what was done falls back into its place.</summary>
    public void BeginAgain()
    {
        if (level is not { } before) return;
        World.Destroy(before.Owner);
        foreach (var button in listButton) World.Destroy(button);
        listButton.Clear();
        SetUp();
        for (var i = 0; i <= before.index; i++) level.items[i].FallBack(i * FallInterval);
        ShowButton(0, ZoomDelay);
    }

    [MemberNotNull(nameof(level))]
    private void SetUp()
    {
        level = Templates.Copy(template!, Room);
        for (var i = 0; i < level.items.Count; i++) AddButton(i, level.items[i].Place.AnchoredPosition);
        AudioManager.Instance?.ChangeMusic(AudioClipId.MinigameScene, MusicFade);
    }

    public void OnPressUnlock(int pressed)
    {
        index = pressed + 1;
        listButton[pressed].Active = false;
        if (level?.GetCurrentItem() is not { } item) return;
        side = item.Place.AnchoredPosition.X > 0 ? -1 : 1;
        Think("icons/question");
        character.Item.Active = true;
        character.Rect.AnchoredPosition = character.Rect.AnchoredPosition.WithX(side * Away);
        character.Play("think");
        Tween.MoveAnchoredX(character.Rect, side > 0 ? BesideRight : BesideLeft, WalkTime).Ease(Ease.OutCubic).Then(CreateItem);
    }

    public void CreateItem()
    {
        if (level?.GetCurrentItem() is not { } item) return;
        AudioManager.Play_SFX(AudioClipId.ItemMinigame);
        selection.Init([item.correctSelection, item.wrongSelection], OnSelection);
        item.SetHighlight(Light);
        blackMask.FadeIn();
        // The room is raised until a thing that stands low is seen above the choice.
        var hidden = selection.Rect.AnchoredPosition.Y + selection.Rect.Height / 2 + Air - (item.Place.AnchoredPosition.Y - item.Place.Height / 2) * Overscan;
        Tween.MoveAnchoredY(View, MathF.Max(hidden, 0), LiftTime).Ease(Ease.OutCubic);
    }

    private void OnSelection(bool correct)
    {
        AudioManager.Play_SFX(AudioClipId.ItemApply);
        AudioManager.Play_SFX(correct ? AudioClipId.ItemUnlock : AudioClipId.ItemWrong);
        blackMask.FadeOut();
        Think(correct ? "icons/star-eyes" : "icons/sad");
        if (correct) character.Play("happy");
        // Whatever ends the game while it is celebrated, the room is fixed.
        if (correct && level!.IsAtLastItem && PlayerData.current is { } player) Pay(player);
        selection.HideUI(() =>
        {
            Tween.MoveAnchoredY(View, 0, LiftTime).Ease(Ease.InOutSine);
            Tween.MoveAnchoredX(character.Rect, side * Away, WalkTime).Ease(Ease.InCubic).Delay(ThoughtTime).Then(() =>
            {
                character.Item.Active = false;
                if (correct && index < listButton.Count) ShowButton(index, 0);
            });
        });
        level!.GetCurrentItem()!.UpdateState(correct, itemEffectHandler, correct ? GoOn : ShowPopupLose);
    }

    /// <summary>The way on and what the room pays, in one save.</summary>
    public static void Pay(PlayerData player)
    {
        player.Advance(isLevel: false);
        player.Earn(BonusCoinCount, BonusPopup.GemsOfWin, LevelDeal.Source);
    }

    private void GoOn()
    {
        level!.UpdateCurrentItem();
        if (level.GetCurrentItem() is null) StartRoutine(Win());
    }

    private static IEnumerator Win()
    {
        yield return Wait.Seconds(WinDelay);
        ShowResult(true, BonusCoinCount);
    }

    private static void ShowPopupLose() => ShowResult(false, 0);

    private static void ShowResult(bool isWon, int coins)
    {
        AudioManager.Instance?.ChangeMusic(isWon ? AudioClipId.FinishScene : AudioClipId.BGSad, JingleTime);
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMiniGameResult).Open<PopupMinigameResult>() is not { } popup) return;
        // A touch beside it does what its button does.
        PopupSystem.Instance!.SetBackBlockerPressedEventOfCurrentPopup(popup.OnPressResult);
        popup.Init(isWon, coins);
    }

    private void Think([Names<Sprite>] string picture)
    {
        iconEmoji.Image.Sprite = Resources.Picture(picture);
        iconEmoji.Rect.LocalScale = new(side, 1, 1);
        cloudEmoji.Rect.AnchoredPosition = cloudEmoji.Rect.AnchoredPosition.WithX(-side * ThoughtDistance);
        cloudEmoji.Rect.LocalScale = Vector3.Zero;
        Tween.Scale(cloudEmoji.Rect, new Vector3(side, 1, 1), ButtonTime).Ease(Ease.OutBack);
    }

    private void ShowButton(int number, float delay)
    {
        var button = listButton[number];
        Tween.Scale(button.Transform, 1, ButtonTime).Ease(Ease.OutBack).Delay(delay).OnStart(() =>
        {
            button.Active = true;
            AudioManager.Play_SFX(AudioClipId.ShowButtonMinigame);
        }).Then(() => Tween.Scale(button.Transform, 1.04f, 0.6f).Ease(Ease.InOutSine).Loop(backAndForth: true));
    }
}
