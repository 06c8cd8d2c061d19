namespace BrassKey.Engine.Scene;

/// <summary>Hears of boxes that meet the one on its own object.</summary>
public interface IContactHandler
{
    void OnContactEnter(ContactBox other);

    void OnContactStay(ContactBox other);

    void OnContactLeave(ContactBox other);
}
