/*
 * Holds one placement as plain values that can be read from a transform, written to one, or
 * exchanged with another record. A RectTransform uses the pivot, anchor, size and anchored fields,
 * while other transforms use localPosition; the scale and the rotation serve both. Reading leaves
 * localRotation as it was but writing applies it, so the rotation has to be set separately.
 */
namespace Velvet.Extras;

/// <summary>Where something stands: as an element of the interface, or in the world.</summary>
[Copied]
public sealed class TransformProperties
{
    public Vector2 pivot;
    public Vector2 anchorMin;
    public Vector2 anchorMax;
    public Vector3 localScale;
    public Vector2 sizeDelta;
    public Vector2 anchoredPosition;
    public Vector3 anchoredPosition3D;
    public Quaternion localRotation;
    public Vector3 localPosition;

    /// <summary>Puts a thing there.</summary>
    public void SetTransformBaseProperties(Transform trans)
    {
        if (trans is RectTransform rect)
        {
            (rect.Pivot, rect.AnchorMin, rect.AnchorMax) = (pivot, anchorMin, anchorMax);
            (rect.SizeDelta, rect.AnchoredPosition) = (sizeDelta, anchoredPosition);
            // Comes after the flat position, so this one stands wherever both set the same
            // coordinate.
            rect.AnchoredPosition3 = anchoredPosition3D;
        }
        else
        {
            trans.LocalPosition = localPosition;
        }
        (trans.LocalScale, trans.LocalRotation) = (localScale, localRotation);
    }

    /// <summary>Takes over where a thing stands, but not how it is turned.</summary>
    public void SetPropertiesBaseTransform(Transform trans)
    {
        localScale = trans.LocalScale;
        if (trans is RectTransform rect)
        {
            (pivot, anchorMin, anchorMax, sizeDelta) = (rect.Pivot, rect.AnchorMin, rect.AnchorMax, rect.SizeDelta);
            (anchoredPosition, anchoredPosition3D) = (rect.AnchoredPosition, rect.AnchoredPosition3);
        }
        else
        {
            // The fields for the interface keep their former values here.
            localPosition = trans.LocalPosition;
        }
    }

    public void CopyTo(TransformProperties to)
    {
        (to.pivot, to.anchorMin, to.anchorMax, to.sizeDelta) = (pivot, anchorMin, anchorMax, sizeDelta);
        (to.anchoredPosition, to.anchoredPosition3D, to.localPosition) = (anchoredPosition, anchoredPosition3D, localPosition);
        (to.localScale, to.localRotation) = (localScale, localRotation);
    }

    public void SwitchTransformProperties(TransformProperties switchTrans)
    {
        // Keeps the old values while this one is overwritten; without it both would end up with
        // those of switchTrans.
        var own = new TransformProperties();
        CopyTo(own);
        switchTrans.CopyTo(this);
        own.CopyTo(switchTrans);
    }
}
