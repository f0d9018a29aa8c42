namespace Velvet.Extras;

/// <summary>Offers a booster: "Buy" and its name.</summary>
public sealed class UITextLanguagePropNameBuy : UITextLanguagePropName
{
    protected override void Show([NamesText] string nameKey) =>
        base.Show($"{LangConfig.Current.GetLangByKey("propBuy.button")} {LangConfig.Current.GetLangByKey(nameKey)}");
}
