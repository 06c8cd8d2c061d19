namespace BrassKey.Game.Hotel.View;

/// <summary>Shows the hotel's special event on the main screen. It stays hidden while there is none.</summary>
public sealed class HotelEventDetail : MonoBase
{
    /// <summary>Leads to the room where the event takes place.</summary>
    public void GuideBtnClick()
    {
    }

    public void GuideHide()
    {
    }
}
