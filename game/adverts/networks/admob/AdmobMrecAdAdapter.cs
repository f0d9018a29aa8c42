/*
 * Serves rectangles through the inherited view handling; their earnings are reported as BANNER,
 * like those of banners.
 */
namespace Velvet.Adverts;

public sealed class AdmobMrecAdAdapter() : AdmobViewAdAdapter<AdmobMrecAdAdapter>(AdvertFormat.Rectangle, "MRec")
{
    protected override Vector2 Size => AdvertSize.Rectangle;
}
