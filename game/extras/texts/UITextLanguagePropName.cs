namespace Velvet.Extras;

/// <summary>The name of a booster.</summary>
public class UITextLanguagePropName : UITextLanguage
{
    public void SetProp(StartPropType type) => Show("startProp.name." + type);
    public void SetProp(PropsType type) => Show("gameProp.name." + type);

    /// <summary>There is nothing to show before the booster is known.</summary>
    protected override void OnCreate() { }

    protected virtual void Show([NamesText] string nameKey)
    {
        langKey = nameKey;
        Refresh();
    }
}
