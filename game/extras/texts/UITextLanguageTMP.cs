namespace Velvet.Extras;

/// <summary>A <see cref="UITextLanguage"/> whose label has colours in its text.</summary>
public sealed class UITextLanguageTMP : UITextLanguage
{
    private const float NearDefault = 0.7f;

    protected override bool IsNearDefault(float share) => share >= NearDefault;

    protected override void OnCreate()
    {
        text.IsRich = true;
        base.OnCreate();
    }
}
