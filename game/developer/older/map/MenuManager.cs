using Popup;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>The first menu: a way to the shop, and marks for other games.</summary>
public sealed class MenuManager : Component
{
    [Names<Sprite>] private const string Trophies = "icons/trophy";

    public required Image gamecenter_btn { get; init; }
    public required SceneObject more_icon { get; init; }

    public void moveToShop()
    {
        if (GameManager.Instance.m_isTouch) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
    }

    protected override void OnCreate()
    {
        gamecenter_btn.Sprite = Resources.Picture(Trophies);
        more_icon.Active = true;
    }
}
