namespace Velvet.Players;

/// <summary>What a look is called.</summary>
public sealed partial class SkinItem
{
    public string Name => Texts.Of("skin.name." + GetKey());
    public string FurnitureTypeName => Texts.Of("furnitureType.name." + furnitureType);
}
