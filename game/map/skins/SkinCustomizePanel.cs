using Velvet.Actions;
using Velvet.Services;

namespace Velvet.HomeMap;

/// <summary>
/// Where the look of a thing on the map is chosen: all of them side by side, and the thing changes at a touch. What the player decides on is taken,
/// bought or put on again; the cross puts the old look back.
/// </summary>
public sealed partial class SkinCustomizePanel : ContentUIBase<SkinCustomizePanel>
{
    public const string UpdateEditerSkinEvent = "UpdateEditerSkin";

    /// <summary>With more looks than this the strip can be scrolled.</summary>
    public const int MaxCount = 6;

    /// <summary>So close to its end the strip counts as scrolled there.</summary>
    private const float EndOfStrip = 0.001f;

    /// <summary>How much wider than the thing the light below it is; its edge is soft.</summary>
    private const float LightSize = 3.6f, HeartSize = 0.72f;

    private JxActionState? hideAction;
    private List<SkinItem> skinItems = [];
    private SkinStatus? skinStatus;
    private int index;
    private int toggleCount;
    private bool isClosing;
    private SceneObject? light;

    /// <summary>Darkens the map around the thing.</summary>
    public required SceneObject Veil { get; init; }
    public required List<UIElementEffect> buttonUIElementEffects { get; init; }
    public required UIElementEffect skinInfo { get; init; }
    public required ScrollView scrollRect { get; init; }
    public required SceneObject leftView { get; init; }
    public required SceneObject rightView { get; init; }
    public required RectTransform itemsHolder { get; init; }

    /// <summary>The first is what the others are copies of.</summary>
    public required List<SkinChoiceItem> items { get; init; }
    public required RectTransform _selected { get; init; }
    public required SceneObject _owned { get; init; }
    public required SceneObject _unowned { get; init; }

    /// <summary>Beside the name of what costs nothing: it is the player's, or one of those that he may take one of.</summary>
    public required Caption Badge { get; init; }
    public required UITextLanguage _nameOwned { get; init; }
    public required UITextLanguage _nameUnowned { get; init; }
    public required Label _coinNum { get; init; }
    public required SceneObject _cancel { get; init; }

    /// <summary>The button that places what the player has, and the one that buys it.</summary>
    public required PushButton Place { get; init; }
    public required PushButton Buy { get; init; }

    /// <summary>The tasks of the room, among which this choice stands.</summary>
    public required RoomCard Room { get; init; }

    public SkinCustomizePanelEntry Entry { get; private set; } = SkinCustomizePanelEntry.None;

    /// <summary>Whose looks are shown.</summary>
    public string Thing => skinStatus?.Id ?? "";

    /// <summary>Another look was touched since it opened.</summary>
    public bool HasTried => toggleCount >= 0;

    private static UserModel? User => UserModel.Current;

    private SkinItem Chosen => skinItems[index];

    /// <summary>A player who has taken none of the free looks may take one now.</summary>
    private bool IsFree(SkinItem look) => look.initFree && skinStatus!.IsInitFree();

    private bool IsOwned(SkinItem look) => skinStatus!.IsOwnSkin(look.index) || IsFree(look);

    /// <summary>Lists the looks of a thing, with the one that it has chosen. Without a cross the player has to decide.</summary>
    public void Show(string skinId, bool allowCancel, SkinCustomizePanelEntry entry)
    {
        if (User is not { } user || LooksOf(user, skinId) is not { Count: > 0 } looks)
        {
            EventManager.ExecuteEvent(UpdateEditerSkinEvent, "", SkinCustomizePanelEntry.None);
            return;
        }
        var comes = !IsShow || isClosing;
        if (IsShow)
        {
            _content.StopAction(hideAction);
            RecoverSkin();
        }
        (isClosing, hideAction) = (false, null);
        (skinItems, skinStatus, Entry, toggleCount) = (looks, user.GetSkinStatus(skinId), entry, -1);
        base.Show();
        if (comes)
        {
            Veil.FadeIn();
            HastyTouches.HoldBack();
            foreach (var button in buttonUIElementEffects) button.ShowAnim();
        }
        skinInfo.ShowAnim();
        Room.Show(skinId, TasksBeside(looks[0]));
        ShowLight();
        _cancel.Active = allowCancel;
        ListItems();
    }

    /// <summary>The looks that can be chosen. One that visitors bring is not for sale, so it is here only once the player has it.</summary>
    private static List<SkinItem> LooksOf(UserModel user, string skinId) =>
        SkinConfig.Current.GetItems(skinId).FindAll(look => !look.CanUnlockByVisit() || user.GetSkinStatus(skinId).IsOwnSkin(look.index));

    /// <summary>Lets everything leave, and tells the map when it has gone.</summary>
    public override void Hide()
    {
        if (!IsShow || isClosing) return;
        isClosing = true;
        var longest = skinInfo.HideAnim();
        Veil.FadeOut();
        foreach (var button in buttonUIElementEffects) longest = MathF.Max(longest, button.HideAnim());
        hideAction = _content.RunActions(new JxDelayTime(longest), new JxCallFunc(Leave));
    }

    public void SelectItem(SkinChoiceItem item)
    {
        if (isClosing) return;
        toggleCount++;
        SetIndex(items.IndexOf(item));
        foreach (var other in items) other.UpdateSelected(other == item);
        SetSkin(Chosen, isInitSkin: false, selected: true);
    }

    /// <summary>Shows a place of the strip: the look's name, and whether the player has it or what it costs.</summary>
    public void SetIndex(int index)
    {
        this.index = index;
        var owned = IsOwned(Chosen);
        _nameOwned.langKeyTail = _nameUnowned.langKeyTail = Chosen.GetKey();
        _coinNum.Text = Buy.Text = StringUtil.FormatNum(Chosen.coinCost);
        Badge.Key = IsFree(Chosen) ? "map.build.free" : "map.look.yours";
        (_owned.Active, _unowned.Active) = (owned, !owned);
        (Place.Item.Active, Buy.Item.Active) = (owned, !owned);
        MoveToIndex(index);
    }

    /// <summary>Puts a look onto everything on the map that has it.</summary>
    public void SetSkin(SkinItem skinItem, bool isInitSkin, bool selected)
    {
        foreach (var id in skinItem.objs)
        {
            if (MapScreen.Current is not { } map || map.Find(id) is not { } thing || thing.CurrentSkinIndex == skinItem.index) continue;
            map.Show(thing, skinItem.index);
            if (!selected || isInitSkin) continue;
            thing.PlayChangeSkinAnim(isZuZhuangDongHua: true);
            Sounds.Play("thing_placed", volume: 0.5f);
        }
    }

    /// <summary>The map shows again what the player has.</summary>
    public void RecoverSkin()
    {
        if (skinItems.Find(look => look.index == skinStatus!.CurrSkin) is { } chosen) SetSkin(chosen, isInitSkin: true, selected: false);
    }

    /// <summary>Scrolls to a place of the strip.</summary>
    public void MoveToIndex(int index)
    {
        Layouts.Update();
        scrollRect.Position = new(skinItems.Count > 1 ? (float)index / (skinItems.Count - 1) : 0, 0);
        UpdateSelectedView();
    }

    /// <summary>Scrolls to a look by its number.</summary>
    public void MoveToSkin(int skin)
    {
        var place = skinItems.FindIndex(look => look.index == skin);
        if (place >= 0) MoveToIndex(place);
    }

    /// <summary>The frame stands behind the look that is shown, as long as that is in sight.</summary>
    public void UpdateSelectedView()
    {
        if (items.Count <= index) return;
        var (x, view) = (items[index].Transform.LocalPosition.X + itemsHolder.LocalPosition.X, ((RectTransform)itemsHolder.Parent!).Rect);
        _selected.LocalPosition = _selected.LocalPosition.WithX(x);
        _selected.Owner.Active = x > view.X && x < view.Right;
    }

    public void OnClickConfirm()
    {
        if (isClosing || User is not { } user || skinStatus is not { } status) return;
        SoundManager_N.Instance?.ButtonOn();
        var (look, previous, wasFree) = (Chosen, status.CurrSkin, status.IsInitFree());
        if (!status.IsOwnSkin(look.index) && !IsFree(look))
        {
            // Coins and look change in one save.
            if (!MapDues.Buy(user, look.coinCost, UseCashSourceType.ChangeSkin, "look", look.GetKey()))
            {
                PopupPanelManager.ShowDiamondShopBox();
                return;
            }
        }
        else
        {
            status.GotSkin(look.index, TrackGotSource.Edit, newSkin: false);
            status.CurrSkin = look.index;
            UserFile.Write(user);
        }
        SetSkin(look, isInitSkin: false, selected: false);
        foreach (var thing in look.objs.Select(id => MapScreen.Current?.Find(id)).OfType<MapEnviromentObject>()) MapEffects.Sparks(thing);
        Sounds.Play("thing_placed");
        if (wasFree && previous != look.index) VantorSocial.Instance?.TryGotFirstEditerAchievement();
        Hide();
    }

    public void OnClickCancel()
    {
        if (isClosing) return;
        SoundManager_N.Instance?.ButtonOff();
        RecoverSkin();
        Hide();
    }

    protected override void OnCreate()
    {
        skinInfo.actionFinishCallback = SkinInfoActionFinishCallback;
        scrollRect.Moved.Add(ListenerMethod);
        _content.Active = false;
    }

    protected override void OnFrame()
    {
        if (IsShow && _cancel.Active && BackKey.IsPressed) OnClickCancel();
    }

    private void ListItems()
    {
        var (chosen, firstNew) = (0, -1);
        foreach (var (place, look) in skinItems.Index())
        {
            if (items.Count == place) items.Add(Templates.Copy(items[0], itemsHolder, Placement.Reset));
            var item = items[place];
            item.Owner.Active = true;
            item.Owner.Name = $"{look.index}";
            item.UpdateItem(this, skinStatus!, look);
            if (firstNew < 0 && skinStatus!.IsNewUnlockSkin(look.index)) firstNew = place;
            if (look.index == skinStatus!.CurrSkin) chosen = place;
        }
        // Who has to decide may have won a look before there was the thing: it comes first, and costs nothing.
        if (!_cancel.Active && !IsOwned(skinItems[chosen]) && skinItems.FindIndex(IsOwned) is >= 0 and var owned)
        {
            chosen = owned;
            SetSkin(skinItems[chosen], isInitSkin: true, selected: false);
        }
        for (var i = 0; i < items.Count; i++)
        {
            items[i].UpdateSelected(i == chosen);
            items[i].Owner.Active = i < skinItems.Count;
        }
        scrollRect.Across = skinItems.Count > MaxCount;
        itemsHolder.SizeDelta = itemsHolder.SizeDelta.WithX(MathF.Max(StripWidth, scrollRect.Across ? skinItems.Count * TileStep : 0));
        SetIndex(chosen);
        ListenerMethod(scrollRect.Position);
        // The strip has its width only in the next step.
        _content.RunActions(new JxDelayTime(0), new JxCallFunc(() => MoveToIndex(firstNew >= 0 ? firstNew : index)));
    }

    private static int TasksBeside(SkinItem look) =>
        look.objs is [var id, ..] && MapPlaces.Of(id) is { } place ? ChoiceView.Of(place).Tasks : RoomCard.MostTasks;

    /// <summary>A golden pool of light lies under the thing.</summary>
    private void ShowLight()
    {
        if (light != null) World.Destroy(light);
        light = null;
        if (MapScreen.Current is not { } map || skinItems[0].objs is not [var id, ..] || MapPlaces.Of(id) is not { } place) return;
        var pool = new LivingSprite { Sprite = Resources.Picture("effects/glow"), Color = Gold, SortingOrder = place.Order - 1 };
        var heart = new LivingSprite { Sprite = pool.Sprite, Color = Pale, SortingOrder = place.Order - 1 };
        map.Ground.Add(light = new("Light", new Transform { LocalPosition = place.Foot, LocalScale = Vector3.Zero })
        {
            pool,
            new SceneObject("Heart", new Transform { LocalScale = new(HeartSize, HeartSize, 1) }) { heart },
        });
        var size = LightSize * MathF.Max(place.Hit.Width, 1) / pool.Sprite.Size.X;
        Tween.Scale(light.Transform, new Vector3(size, size * 0.68f, 1), 0.3f).Ease(Ease.OutBack);
    }

    private void ListenerMethod(Vector2 value)
    {
        leftView.Active = scrollRect.Across && value.X > EndOfStrip;
        rightView.Active = scrollRect.Across && value.X < 1 - EndOfStrip;
        UpdateSelectedView();
    }

    private void SkinInfoActionFinishCallback(bool interrupt)
    {
        if (!interrupt && IsShow && !isClosing) EventManager.ExecuteEvent(PopupPanel.ShowFinishedEvent, Owner.Name);
    }

    private void Leave()
    {
        (isClosing, hideAction, Entry) = (false, null, SkinCustomizePanelEntry.None);
        base.Hide();
        if (light != null) World.Destroy(light);
        EventManager.ExecuteEvent(UpdateEditerSkinEvent, "", SkinCustomizePanelEntry.None);
    }
}
