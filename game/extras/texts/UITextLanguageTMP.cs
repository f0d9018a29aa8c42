namespace Velvet.Extras;

/// <summary>The same on a label with colours in its text.</summary>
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
