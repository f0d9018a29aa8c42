namespace Velvet.Foundation
{
    /// <summary>What the currency and booster counters of the HUD listen to.</summary>
    public enum GlobalEventId
    {
        CoinChange,
        GemChange,
        StarChange,
        StaminaChange,
        StaminaInfinityChange,
        CoinAnimChange,
        GemAnimChange,
        CandyPackChange,

        /// <summary>A hammer, or another booster that is used inside levels, has come to where it is kept.</summary>
        HammerChange,

        ShuffleChange,
        HorizontalRocketChange,
        VerticalRocketChange,
    }
}

namespace Decor
{
    /// <summary>Transitions of the decor and dress-up screens.</summary>
    public enum UITransitionEventId
    {
        ShowVariant,
        ApplyOrExitVariant,
        ShowAnimationOrFX,
        ExitAnimationOrFX,
        ShowEdit,
        HideEdit,
        ShowDialog,
        HideDialog,
        ShowGemStore,
        HideGemStore,
    }
}
