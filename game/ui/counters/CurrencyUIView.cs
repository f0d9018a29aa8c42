using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The bar with lives, gems, coins and settings on top of the dress-up home and of every level.</summary>
public sealed partial class CurrencyUIView : Component
{
    /// <summary>Slides the bar in, with or without the buttons for more.</summary>
    public void Show(bool showMoreGem, bool showMoreCoin) => throw new NotImplementedException();

    /// <summary>Slides out whatever is not asked for.</summary>
    public void Hide(bool showCurrency, bool showSetting, bool showMoreGem, bool showMoreCoin) => throw new NotImplementedException();
}
