using System.Collections;
using System.Globalization;
using System.Text;

namespace Velvet.Ui;

/// <summary>Lives, with the time until the next one or the rest of an unlimited time. The record counts them; here it is asked once a second.</summary>
public sealed partial class CurrencyUIView
{
    private readonly StringBuilder stringBuilder = new();

    public required Label staminaText { get; init; }

    /// <summary>The countdown, and what stands in its place while all lives are there.</summary>
    public required Label staminaStatusText { get; init; }
    public required Label staminaFullText { get; init; }
    public required Image staminaInfinityImage { get; init; }

    protected override void OnFocus(bool focused) => UpdateStamina(null);
    protected override void OnPause(bool paused) => UpdateStamina(null);

    private IEnumerator CountLives()
    {
        while (true)
        {
            UpdateStamina(null);
            yield return Wait.Seconds(1);
        }
    }

    private void UpdateStamina(object? _)
    {
        if (PlayerData.current?.stamina is not { } stamina) return;
        var (next, endless) = (stamina.GetRemainingTime(), stamina.GetInfinityRemainingTime());
        var isFull = endless <= 0 && stamina.IsFull();
        staminaText.Owner.Active = endless <= 0;
        staminaInfinityImage.Owner.Active = endless > 0;
        staminaFullText.Owner.Active = isFull;
        staminaText.Text = stamina.count.ToString(CultureInfo.InvariantCulture);
        if (isFull) stringBuilder.Clear();
        else DateTimeUtility.ToMinuteSecond(stringBuilder, endless > 0 ? endless : next);
        staminaStatusText.Text = stringBuilder.ToString();
    }
}
