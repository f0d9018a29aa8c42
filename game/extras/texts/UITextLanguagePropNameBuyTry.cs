namespace Velvet.Extras;

/// <summary>Offers to try a booster: "Try" and its name.</summary>
public sealed class UITextLanguagePropNameBuyTry : UITextLanguagePropName
{
    protected override void Show([NamesText] string nameKey) =>
        base.Show($"{LangConfig.Current.GetLangByKey("propBuy.try")} {LangConfig.Current.GetLangByKey(nameKey)}");
}
