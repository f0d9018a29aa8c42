namespace Velvet.Extras;

/// <summary>What a booster does.</summary>
public sealed class UITextLanguagePropDes : UITextLanguage
{
    public void SetProp(StartPropType type) => Show("startProp.des." + type);
    public void SetProp(PropsType type) => Show("gameProp.des." + type);

    /// <summary>There is nothing to show before the booster is known.</summary>
    protected override void OnCreate() { }

    private void Show([NamesText] string key)
    {
        langKey = key;
        Refresh();
    }
}
