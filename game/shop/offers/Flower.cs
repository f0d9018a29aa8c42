namespace Velvet.Shop;

/// <summary>Sleeps until an advert has been watched for it.</summary>
public sealed class Flower : Part
{
    private readonly Image image = new() { TakesTouches = false };

    public Flower(string name, RectTransform place) : base(name, place)
    {
        Add(image);
        Active(false);
    }

    public void Active(bool isAwake) => image.Sprite = Resources.Picture(isAwake ? "shop/flower" : "shop/flower-asleep");
}
