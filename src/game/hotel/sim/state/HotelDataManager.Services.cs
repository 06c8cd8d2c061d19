namespace BrassKey.Game.Hotel.Sim.State;

/// <content>Services: what guests may wish for, and what has to rest after it was served.</content>
public sealed partial class HotelDataManager
{
    private readonly ServicesPoolData servicesPoolData = new();
    private readonly Dictionary<string, ServiceSaveData> serviceSaveDataPair = [];
    private readonly List<string> rested = [];
    private List<ServiceSaveData>? serviceSaveDatas;
    private Action<string, float, float>? servicesTimeColdCall;

    /// <summary>The services that rest.</summary>
    public Dictionary<string, ServiceSaveData> ServiceSaveDataPair
    {
        get
        {
            if (serviceSaveDatas is not null) return serviceSaveDataPair;
            serviceSaveDatas = ReadList<ServiceSaveData>(Common.ServiceSaveDataPath);
            serviceSaveDatas.RemoveAll(service => service.ID is null || !serviceSaveDataPair.TryAdd(service.ID, service));
            return serviceSaveDataPair;
        }
    }

    /// <summary>Whether a service has to rest.</summary>
    public bool ServicesTimeCold(string id) => ServiceSaveDataPair.ContainsKey(id);

    public ServiceSaveData? GetServiceSaveData(string id) => ServiceSaveDataPair.GetValueOrDefault(id);

    /// <summary>The player has served it: it rests from now on.</summary>
    public void AddServiceSaveData(string id)
    {
        if (!ServiceSaveDataPair.TryGetValue(id, out var service))
        {
            serviceSaveDataPair[id] = service = new ServiceSaveData { ID = id };
            serviceSaveDatas!.Add(service);
        }

        service.SetCDMark();
    }

    public void RemoveServiceSaveData(string id)
    {
        if (ServiceSaveDataPair.TryGetValue(id, out var service)) serviceSaveDatas!.Remove(service);
        serviceSaveDataPair.Remove(id);
    }

    /// <param name="call">Hears in every frame of each service that rests: how many seconds still, and of how many.</param>
    public void AddServicesTimeColdCall(Action<string, float, float> call)
    {
        servicesTimeColdCall -= call;
        servicesTimeColdCall += call;
    }

    /// <param name="call">Hears nothing more; null stands for everybody.</param>
    public void RemoveServicesTimeColdCall(Action<string, float, float>? call) =>
        servicesTimeColdCall = call is null ? null : servicesTimeColdCall - call;

    public void RefreshServicesPool(string[] keys) => servicesPoolData.ids = keys;

    public ServicesPoolData GetServicesPool() => servicesPoolData;

    private void StepCooldowns()
    {
        if (ServiceSaveDataPair.Count == 0) return;
        foreach (var (id, service) in serviceSaveDataPair)
        {
            // What the table doesn't know any more has nothing to wait for.
            var length = HotelManagers.I.HotelResources.GetServiceData(id)?.cd ?? 0;
            var left = length - (float)(Clock.Now - service.GetCDMark()).TotalSeconds;
            servicesTimeColdCall?.Invoke(id, left, length);
            if (left <= 0) rested.Add(id);
        }

        foreach (var id in rested) RemoveServiceSaveData(id);
        rested.Clear();
    }
}
