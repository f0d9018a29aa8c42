/*
 * Serves rectangles with the inherited view handling, adding only format and log name.
 */
namespace Velvet.Adverts;

public sealed class MaxMrecAdAdapter() : MaxViewAdAdapter<MaxMrecAdAdapter>(AdvertFormat.Rectangle, "MRec");
