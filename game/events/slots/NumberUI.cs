using System.Globalization;

namespace Velvet.Activities;

/// <summary>A picture with a number, which is only seen above 0.</summary>
public sealed class NumberUI : Component
{
    public required Image image { get; init; }
    public required Label label { get; init; }

    public void SetSprite(Sprite sprite) => image.Sprite = sprite;
    public void SetNumber(int number) => SetNumber((long)number);
    public void SetNumber(long number) => SetNumber("{0}", number);

    /// <param name="format">Such as "x{0}".</param>
    public void SetNumber(string format, long number)
    {
        label.Text = string.Format(CultureInfo.InvariantCulture, format, number);
        label.Owner.Active = number > 0;
    }
}
