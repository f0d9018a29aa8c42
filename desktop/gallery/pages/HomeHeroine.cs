/*
 * Steps a heroine through a fixed ring of outfits, one step per ChangeDress call, and plays her
 * wave on a click. The place in the ring is kept in this component, so it starts again with a new
 * one.
 */
using Dressup;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>Waves back when she is touched, and changes her dress.</summary>
internal sealed class HomeHeroine : Component, IClickHandler
{
    private static readonly string[][] Outfits =
    [
        ["dress-party", "hair-long", "shoes-heels"],
        ["dress-lemon", "hair-waves", "shoes-sandals", "hat-straw"],
        ["dress-midnight", "hair-bun", "shoes-evening", "earring-star", "makeup-evening"],
        ["top-stripes", "bottom-tartan", "hair-long", "hat-beret", "socks-tights", "shoes-ballerinas"],
    ];

    public required Heroine Heroine { get; init; }

    private int outfit;

    public void ChangeDress()
    {
        // The index moves on before it is used: the first call wears entry 1, and entry 3 is
        // followed by entry 0.
        outfit = (outfit + 1) % Outfits.Length;
        // The lambda reads the field when it runs, not when Begin is called.
        Heroine.Change.Begin(() => Heroine.Figure.Wear(Outfits[outfit]));
    }

    public void OnClick(PointerEvent e) => Heroine.Play("wave");
}
