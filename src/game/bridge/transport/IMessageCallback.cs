/*
 * Takes messages, either directly or through KilnSchedulerNet, which posts the call to the main
 * loop.
 */
namespace BrassKey.Game.Bridge.Transport;

public interface IMessageCallback
{
    void OnMessageReceived(Message msg);
}
