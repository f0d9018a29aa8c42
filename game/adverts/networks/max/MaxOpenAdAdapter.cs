/*
 * Serves app-open adverts with the inherited full-screen handling, adding only the format.
 */
namespace Velvet.Adverts;

public sealed class MaxOpenAdAdapter() : MaxFullScreenAdAdapter<MaxOpenAdAdapter>(AdvertFormat.AppOpen);
