/*
 * Shows a character either as a drawn picture or as a dressed portrait, on a card that is locked,
 * unlocked or selected. The card starts locked. Init stores the character and unlocks the card
 * only if she is the player's current one; for others the state is left to the caller. All three
 * states go through Set, and a touch goes through Press, which reports it and then may select the
 * card.
 */
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>A character to choose, as she looks at the beginning of her story.</summary>
public sealed class CharacterAvatar : Part
{
    public const int Width = 300, Height = 400;
    private const float ScaleTime = 0.2f, Chosen = 1.1f;

    private static readonly TaskEffect Face = new() { type = PostFxType.Part, position = [new(0, 20.5f, 0)] };

    private readonly PushButton card = new("Card", ButtonLook.Booster(isChosen: false), new RectTransform().Fill());
    private readonly Portrait avatarCharacter = new("Character", At(0, 34, Width - 40, Height - 110));
    private readonly Icon picture = new("Picture", "kit/pixel", At(0, 34, Width - 40, Height - 110));
    private readonly Panel namePanel = new("Plate", "kit/label", Pinned(Alignment.LowerCenter, 0, 16, Width - 36, 76));
    private readonly Caption nameCharacter = new("Name", TextLook.WhiteWords with { Size = 42 }, new RectTransform().Fill(10, 0, 10, 0));
    private readonly Icon lockedPanel = new("Lock", "icons/lock", Pinned(Alignment.UpperRight, 10, 10, 110, 110));
    private readonly CheckMark selectedPanel = new("Tick", Pinned(Alignment.UpperRight, 14, 14, 84, 84));

    private CharacterData? character;
    private float progress;

    public CharacterAvatar(string name, RectTransform place) : base(name, place)
    {
        namePanel.Add(nameCharacter);
        card.Clicked.Add(Press);
        foreach (var part in new SceneObject[] { card, avatarCharacter, picture, lockedPanel, namePanel, selectedPanel }) Add(part);
        // Picture and portrait share one place, so the picture stays off until Init finds that the
        // character has one.
        picture.Item.Active = false;
        SetAsLocked();
    }

    /// <summary>A character was touched: her id, and how far her chapter is bought.</summary>
    public Action<string, float>? OnPressedAction { get; set; }

    public Label NameLabel => nameCharacter.Label;

    /// <summary>
    /// Two missing ids would count as equal, so it is asked only after character is known to be
    /// set.
    /// </summary>
    private bool IsCurrent => character?.id == PlayerData.current?.dressupData.currentId;

    public void Init(float progressTask, CharacterData? data)
    {
        // Without data the card keeps its state, and Press goes on ignoring touches if no
        // character was set before.
        if (data is null) return;
        (character, progress) = (data, progressTask);
        nameCharacter.Label.Text = CustomLocalization.Get(data.name) ?? "";
        picture.Item.Active = data.charImg.Length > 0;
        if (picture.Item.Active) picture.Image.Sprite = Resources.Picture(data.charImg);
        else avatarCharacter.Show(FirstLook(data), Face);
        if (IsCurrent) SetAsUnlocked();
    }

    public void SetAsUnlocked() => Set(isLocked: false, isSelected: false);

    public void SetAsLocked() => Set(isLocked: true, isSelected: false);

    public void SetAsSelected() => Set(isLocked: false, isSelected: true);

    /// <summary>
    /// Dresses her as her first chapter begins; the list is empty if she has no such chapter or its
    /// view does not load.
    /// </summary>
    private static IReadOnlyList<string> FirstLook(CharacterData data) =>
        data.GetChapterData(0) is { } first && ChapterView.Load(first) is { } chapter
            ? new ChapterLook(chapter.defaultSkin, [], chapter.taskView).Compose()
            : [];

    private void Press()
    {
        if (character is null) return;
        // The listener goes first because it may change the player's current character. IsCurrent
        // is read afterwards, so the card is selected only if she is current by then. Other cards
        // are not reset here.
        OnPressedAction?.Invoke(character.id, progress);
        if (IsCurrent) SetAsSelected();
    }

    private void Set(bool isLocked, bool isSelected)
    {
        lockedPanel.Item.Active = isLocked;
        selectedPanel.Item.Active = isSelected;
        card.Look = ButtonLook.Booster(isSelected);
        namePanel.Image.Color = isLocked ? Color.White.WithA(0.6f) : Color.White;
        // Stops a scaling still under way, so that two tweens do not pull the same rectangle to
        // different sizes.
        Tween.KillOf(Rect);
        Tween.Scale(Rect, isSelected ? Chosen : 1, ScaleTime).Ease(Ease.OutBack);
    }
}
