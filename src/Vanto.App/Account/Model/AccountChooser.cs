namespace VantoStore;

/// <summary>Hands out the app's one account model, or under the developers' switch the mock that is picked at the moment.</summary>
internal sealed class AccountChooser
{
    private IAccountModel? m_Real;
    private (string Preset, IAccountModel Model)? m_Mock;

    public IAccountModel Account
    {
        get
        {
            if (!AppFacts.IsForDeveloper || MockChoice.Get(typeof(MockAccountModel)) is not { } preset)
                return m_Real ??= Ready(new AccountModel());
            if (m_Mock?.Preset != preset) m_Mock = (preset, Ready(MockChoice.Create<MockAccountModel>()));
            return m_Mock.Value.Model;
        }
    }

    private static IAccountModel Ready(IAccountModel model)
    {
        model.Init();
        return model;
    }
}
