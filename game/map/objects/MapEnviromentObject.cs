using MySkel;
using System.Globalization;
using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>
/// A thing of a room. It shows one of its looks, which hang below its child "Skins" by their numbers; a negative number is a stage of its build.
/// </summary>
public class MapEnviromentObject : MapObject
{
    /// <summary>Seconds that a copy stays after its last part has come.</summary>
    private const float CopyRest = 0.5f;

    private readonly Dictionary<int, SceneObject> skins = [];
    private MapSkinAnim? skinHolder;
    private Transform? collider;

    /// <summary>A new look that comes part by part is put together as a copy first, which then gives way to the look itself.</summary>
    public bool SuppotAnimSkin = true;

    public int CurrentSkinIndex { get; private set; } = int.MinValue;
    public SceneObject? CurrSkin { get; private set; }

    /// <summary>A finger rests on it.</summary>
    public bool isHold { get; private set; }

    /// <summary>The ring is shown for it.</summary>
    public bool isShow { get; set; }

    /// <summary>Shows a look. The map decides whether it is switched on.</summary>
    public override void SetSkin(int index)
    {
        if (index != CurrentSkinIndex)
        {
            if (CurrSkin is { } last) last.Active = false;
            CurrSkin = GetSkin(index);
        }
        SetActive(CurrSkin is { Active: true });
        CurrentSkinIndex = index;
    }

    /// <summary>A look, made when it is asked for first; none when there is no such.</summary>
    public override SceneObject? GetSkin(int index)
    {
        if (skins.TryGetValue(index, out var known)) return known;
        if (MapObjectItem is not { } item || AssetUtility.InstantiatePrefab(item.SkinPath(index), check: false) is not { } made) return null;
        made.Name = index.ToString(CultureInfo.InvariantCulture);
        if (skinHolder is { } holder) made.Transform.SetParent(holder.Transform, keepWorld: false);
        return skins[index] = made;
    }

    /// <summary>Lets it be touched or not.</summary>
    public void SetActive(bool isActive)
    {
        if (this.collider is { } collider) collider.Owner.Active = isActive;
    }

    public override void PlayAnim([Names<Animation>] string animName, bool loop, float startTime) => skinHolder?.PlayAnim(animName, loop, startTime);

    public override void OnClick()
    {
        if (MapObjectItem is not { } item) return;
        if (item.clickAnim.Length > 0) PlayAnim(item.clickAnim, loop: false, startTime: 0);
        if (item.clickSound.Length > 0) SoundManager_N.Instance?.PlaySound(item.clickSound);
    }

    /// <summary>Fills the ring, and asks for the choice of looks when it is full.</summary>
    public override void OnHoldPress(float holdTime)
    {
        if (MapObjectItem is not { skinId: { Length: > 0 } skin } || !SkinConfig.Current.CanEdit(skin) || EditorPressProgress.Current is not { } ring) return;
        isHold = holdTime >= 0;
        if (!isHold)
        {
            isShow = false;
            ring.Hide();
        }
        else if (isShow && (holdTime - HoldDelay) * 2 is var share)
        {
            if (share < 1) ring.UpdatePrograss(share);
            else FinishHold(ring, skin);
        }
    }

    /// <summary>Hides what comes part by part, until the change to this look is shown.</summary>
    public void TakeApart() => ShowParts(false);

    /// <summary>Shows the change to another look: part by part, or as its table says.</summary>
    public void PlayChangeSkinAnim(bool isZuZhuangDongHua)
    {
        var parts = isZuZhuangDongHua ? Owner.GetAllBelow<SkelAnimOneByOne>() : [];
        if (parts.Count == 0) PlayAnim(MapObjectItem?.skinAnim ?? "", loop: false, startTime: 0);
        else if (SuppotAnimSkin && CurrSkin is { } skin) PutTogether(skin);
        else foreach (var part in parts) part.PlayAnim("", needAutoHide: true, null);
    }

    protected override void OnCreate()
    {
        if (Owner.Find("Skins") is { } holder)
        {
            skinHolder = holder.GetOrAdd<MapSkinAnim>();
            collider = Owner.Find("Collider")?.Transform;
            foreach (var child in holder.Transform.Children) AddSkin(child.Owner);
        }
        base.OnCreate();
    }

    private void ShowParts(bool isShown)
    {
        foreach (var parts in Owner.GetAllBelow<SkelAnimOneByOne>()) parts.Show(isShown);
    }

    private void AddSkin(SceneObject skin)
    {
        if (!int.TryParse(skin.Name, NumberStyles.Integer, CultureInfo.InvariantCulture, out var index))
            JxDebug.LogError($"转int失败   {Owner.Name}  {skin.Name}");
        if (!skins.TryAdd(index, skin))
        {
            JxDebug.LogError($"[MapEnvironmentObject]Awake: same skin skin.name = {skin.Name}, id = {id}");
            return;
        }
        skin.Active = false;
    }

    private void FinishHold(EditorPressProgress ring, string skin)
    {
        isShow = false;
        ring.Hide();
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, skin, SkinCustomizePanelEntry.LongPress);
    }

    /// <summary>A copy is put together before the eyes of the player; then the real look takes its place.</summary>
    private void PutTogether(SceneObject skin)
    {
        ShowParts(true);
        var copy = Templates.Copy(skin, skin.Transform.Parent);
        copy.Active = true;
        skin.Active = false;
        var index = CurrentSkinIndex;
        var parts = copy.GetAllBelow<SkelAnimOneByOne>();
        var left = parts.Count;
        foreach (var part in parts) part.PlayAnim("", needAutoHide: true, _ => Finish());

        void Finish()
        {
            if (--left > 0) return;
            if (index == CurrentSkinIndex) skin.Active = true;
            copy.Active = false;
            World.Destroy(copy, CopyRest);
        }
    }
}
