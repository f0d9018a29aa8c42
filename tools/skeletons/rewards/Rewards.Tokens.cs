/*
 * Holds the SVG source of the reward parts: coin, star and their darker edges, and the gem's
 * facet, table and glint. It is plain text in constants; the ids of its groups are the names under
 * which parts are asked for, as Gem does with "facet", so an id and its uses must change together.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Rewards
{
    /// <summary>
    /// A five-pointed star around 130,130: ten corners, tips and notches in turn, with the top tip
    /// 86 units above the centre. The face and the edge both draw it with a stroke 40 wide, which
    /// adds 20 on each side and rounds the tips.
    /// </summary>
    private const string StarPath =
        "M130 44L155.700 94.600L211.800 103.400L171.600 143.500L180.600 199.600L130 173.800L79.400 199.600L88.400 143.500L48.200 103.400L104.300 94.600Z";

    /// <summary>
    /// Can be a constant only because StarPath is one too. A face and its edge keep the same
    /// outline, such as radius 92 for the coin, so that neither juts out beyond the other. The
    /// facet is plain white because its slot's tint supplies the colour, and the table's outline
    /// has to fit the ellipse on which the gem's table corners travel.
    /// </summary>
    private const string Tokens = $"""
        <defs>
          <linearGradient id="gold" x1="0" y1="0" x2="0.300" y2="1"><stop offset="0" stop-color="#fff2a0"/><stop offset="0.450" stop-color="#ffc832"/><stop offset="1" stop-color="#f2900e"/></linearGradient>
          <linearGradient id="dark" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#f0a322"/><stop offset="1" stop-color="#b85e06"/></linearGradient>
          <linearGradient id="well" x1="0" y1="0" x2="0.200" y2="1"><stop offset="0" stop-color="#f29a18"/><stop offset="1" stop-color="#ffc63a"/></linearGradient>
          <linearGradient id="water" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#f2feff"/><stop offset="0.600" stop-color="#a4e8ff"/><stop offset="1" stop-color="#5cc0fa"/></linearGradient>
        </defs>
        <g id="coin"><g filter="url(#soft-6-a85000-80)"><circle cx="130" cy="130" r="92" fill="url(#gold)"/></g><circle cx="130" cy="130" r="72" fill="url(#well)"/><circle cx="130" cy="133" r="71" fill="none" stroke="#fff0a0" stroke-width="3" opacity="0.600"/>
          <g filter="url(#soft-4-a85000-90)"><path d="M84 106L106 124L130 86L154 124L176 106L166 160H94Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="10" stroke-linejoin="round"/></g><path d="M98 176H162" stroke="#ffe27a" stroke-width="9" stroke-linecap="round"/>
          <path d="M62 104A74 74 0 0 1 104 58" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity="0.850" filter="url(#blur-1.5)"/></g>
        <g id="coin-edge"><circle cx="130" cy="130" r="92" fill="url(#dark)"/></g>
        <g id="star"><g filter="url(#soft-11-b85400-70)"><path d="{StarPath}" fill="url(#gold)" stroke="url(#gold)" stroke-width="40" stroke-linejoin="round"/></g><path d="M118 62L98 102L62 110" fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round" opacity="0.800" filter="url(#blur-2)"/></g>
        <g id="star-edge"><path d="{StarPath}" fill="url(#dark)" stroke="url(#dark)" stroke-width="40" stroke-linejoin="round"/></g>
        <g id="facet"><rect x="10" y="10" width="40" height="40" fill="#fff"/></g>
        <g id="table"><path d="M74 70L91 62.500L130 59L169 62.500L186 70L169 77.500L130 81L91 77.500Z" fill="url(#water)" stroke="#e8fcff" stroke-width="2" stroke-linejoin="round"/></g>
        <g id="glint"><path d="M84 92L88 104L100 108L88 112L84 124L80 112L68 108L80 104Z" fill="#fff"/><circle cx="84" cy="108" r="14" fill="#bdf2ff" opacity="0.500" filter="url(#blur-5)"/></g>
        """;
}
