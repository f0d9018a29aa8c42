/*
 * Turns a reward's kind, sub-kind and amount into a sprite or into a scene object ready to show.
 * CreateRewardItem copies a loaded template, fills whichever of picture, label and FlyProp it
 * finds below it, and takes the picture from CreateSystemItem. That method picks by kind and casts
 * subType to the enum the kind calls for, so a Prop must carry a PropsType. A null sprite is a
 * normal answer, and callers have to accept it.
 */
namespace Velvet.Assets;

/// <summary>Rewards of the home map, as pictures and as icons that can fly.</summary>
public static partial class AssetUtility
{
    private const string Trails = "Effects/Particle/Gold/";

    /// <summary>
    /// The enum member's name becomes part of the icon name, so renaming a member changes which
    /// icon is asked for.
    /// </summary>
    public static Sprite? CreateGamePropImage(PropsType type) => CreateIcon("Prop" + type);
    public static Sprite? CreateStartPropImage(StartPropType type) => CreateIcon("StartProp" + type);

    /// <summary>An icon with its amount; none when its template is missing.</summary>
    public static SceneObject? CreateRewardItem(SystemAwardItem item, Transform? parent = null)
    {
        if (Resources.Load<SceneObject>("UIRewardAnimation/RewardItem") is not { } template)
        {
            JxDebug.LogError("[AssetUtility] RewardItem is null.");
            return null;
        }
        var view = Templates.Copy(template, parent);
        if (view.GetBelow<Image>() is { } image) image.Sprite = CreateSystemItem(item.type, item.subType);
        if (view.GetBelow<Label>() is { } label) label.Text = item.numToString();
        // A template without a FlyProp still serves for show: it goes back with picture and amount
        // only.
        if (view.GetBelow<FlyProp>() is not { } flight) return view;
        // The kind picks curve and particles: lives have their own pair, while coins get an empty
        // curve name.
        flight.item = item;
        (flight.customCurve, flight.customParticle) = item.type switch
        {
            SysteItemType.Energy or SysteItemType.UnlimitEnergy => ("Heart_flying", Trails + "Heart_flying_Particle"),
            SysteItemType.Diamond => ("", Trails + "Gold_flying_y"),
            _ => ("IceCreamProp_Fly", Trails + "Gold_flying_y"),
        };
        return view;
    }

    /// <summary>The picture of a reward; none for kinds that have no picture of their own.</summary>
    public static Sprite? CreateSystemItem(SysteItemType mainType, object subType) => mainType switch
    {
        SysteItemType.StartProp => CreateStartPropImage((StartPropType)subType),
        SysteItemType.AutoStartProp when BoosterWords.Of((AutoStartPropType)subType) is { } words => CreateStartPropImage(words.StartProp),
        SysteItemType.Prop => CreateGamePropImage((PropsType)subType),
        SysteItemType.Energy => CreateHeartImage(),
        SysteItemType.UnlimitEnergy => CreateUnlimitedEnergyImage(),
        SysteItemType.Diamond => CreateDiamondImage(),
        SysteItemType.Star => CreateStarImage(),
        SysteItemType.SpinCard => CreateSpinCardImage(),
        SysteItemType.Skin when subType is string id && SkinConfig.Current.GetItem(id) is { } skin => CreateSkinImage(skin.icon),
        _ => null,
    };
}
